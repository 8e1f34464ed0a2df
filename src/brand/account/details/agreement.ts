/** Terms to begin with; they are in English, as most partners read that. */
export const agreementTemplate = (brand: string) => `${brand} Affiliate Program Terms and Agreement

Please read these terms carefully before you join or promote our program. They say what we expect of every partner.

Website Restrictions
Your participating websites may not:
• Infringe on our or anyone else's intellectual property, publicity, privacy or other rights.
• Violate any law, rule or regulation.
• Contain content that is threatening, harassing, defamatory, obscene or otherwise harmful.
• Contain viruses or other technology that is meant to damage, intercept or take systems, data or personal information.
• Contain software that diverts affiliate commissions from other partners.

• By joining our program you accept these terms.
The ${brand} Team`
