/*
 * Holds what the docs need to explain how a brand request is signed: the endpoint, a set of worked
 * values and ready sample code in Java and PHP. Both samples join token, action, date and secret
 * with semicolons, hash the text with SHA-256 and send the hash and the date as headers. The
 * secret goes into the hash but is not sent itself.
 */
import { APP_CONFIG } from '@/core/settings'

export const endpoint = `${APP_CONFIG.API_HOST}/api/brand`

/** Made-up values that belong to no account. */
export const worked = {
  token: 'c2d9c1aa0fa7a65e692d765b353fef67',
  action: 'order/new',
  date: 'Fri, 07 Jan 2022 07:21:16 GMT',
  secret: 'e8b0c7d7f2068e20792fb341a8ef74e72f4d3a93d047fecf42d91324efef4dda',
  hash: '9f1174b999c10916f9b0dc62c95bee5c245ad1b1dc475120613b2d6bfc5ee3f5',
}

/**
 * The date is made once, because the hashed text and the date header must hold the same value; the
 * action is likewise shared by the hash and the query. `%02x` keeps leading zeros, so a byte of 10
 * gives "0a" and the hash has 64 characters. `\\"` in this template comes out as `\"`, which Java
 * needs inside its string.
 */
const java = `String bid = "{your brand id}";
String token = "{token}";
String secret = "{secret}";
String version = "1.0";
String action = "order/new";
String data = "{\\"xxx\\":\\"zzz\\"}";

SimpleDateFormat format = new SimpleDateFormat("EEE, dd MMM yyyy HH:mm:ss z", Locale.ENGLISH);
format.setTimeZone(TimeZone.getTimeZone("GMT"));
String date = format.format(new Date());

try (CloseableHttpClient client = HttpClients.createDefault()) {
    String text = String.join(";", token, action, date, secret);
    StringBuilder hash = new StringBuilder();
    for (byte b : MessageDigest.getInstance("SHA-256").digest(text.getBytes(StandardCharsets.UTF_8))) {
        hash.append(String.format("%02x", b));
    }

    String query = "bid=" + bid + "&token=" + token + "&version=" + version + "&action=" + action;
    HttpPost post = new HttpPost("${endpoint}?" + query);
    post.setHeader("Content-Type", "application/json");
    post.setHeader("X-QUILLANDERIX-DATE", date);
    post.setHeader("X-QUILLANDERIX-AUTHENTICATION", hash.toString());
    post.setEntity(new StringEntity(data, StandardCharsets.UTF_8));

    HttpResponse response = client.execute(post);
    if (response.getStatusLine().getStatusCode() == 200) {
        System.out.println("Result:" + EntityUtils.toString(response.getEntity(), StandardCharsets.UTF_8));
    }
} catch (Exception e) {
    e.printStackTrace();
}`

/**
 * Only `${endpoint}` is filled in by TypeScript; `$bid` and the like have no brace after the
 * dollar sign and stay PHP variables. The check on strpos compares with false because a match at
 * the very start returns 0, which PHP would also treat as false.
 */
const php = `$bid = '{{auth.mid}}';
$token = '{{auth.token}}';
$secret = '{{auth.secret}}';
$version = '1.0';
$action = 'order/new';
$data = json_encode(['xxx' => 'zzz']);

$date = gmdate('D, d M Y H:i:s') . ' GMT';
$hash = hash('sha256', implode(';', [$token, $action, $date, $secret]));

$curl = curl_init("${endpoint}?bid=$bid&token=$token&version=$version&action=$action");
curl_setopt_array($curl, [
    CURLOPT_POST => true,
    CURLOPT_POSTFIELDS => $data,
    CURLOPT_RETURNTRANSFER => true,
    CURLOPT_HTTPHEADER => [
        'Content-Type: application/json',
        'Content-Length: ' . strlen($data),
        "X-QUILLANDERIX-DATE: $date",
        "X-QUILLANDERIX-AUTHENTICATION: $hash",
    ],
]);

try {
    $body = curl_exec($curl);
    if ($body === false) throw new Exception(curl_error($curl));
    if (strpos($body, 'Error Code ') !== false) throw new Exception($body);
    echo $body;
} finally {
    curl_close($curl);
}`

export const codeMix = { Java: java, PHP: php }
