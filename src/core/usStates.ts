/** States, territories and armed forces' regions for American addresses. */
export const usStateLists = `Alabama|Alaska|American Samoa|Arizona|Arkansas|Armed Forces Americas
Armed Forces Europe, Middle East, & Canada|Armed Forces Pacific|California|Colorado|Connecticut|Delaware
District of Columbia|Federated States of Micronesia|Florida|Georgia|Guam|Hawaii|Idaho|Illinois|Indiana|Iowa
Kansas|Kentucky|Louisiana|Maine|Maryland|Massachusetts|Michigan|Minnesota|Mississippi|Missouri|Montana|Nebraska
Nevada|New Hampshire|New Jersey|New Mexico|New York|North Carolina|North Dakota|Northern Mariana Islands|Ohio
Oklahoma|Oregon|Palau|Pennsylvania|Puerto Rico|Rhode Island|South Carolina|South Dakota|Tennessee|Texas|Utah
Vermont|Virgin Islands|Virginia|Washington|West Virginia|Wisconsin|Wyoming`
  .split(/[|\n]/)
  .map((name) => ({ name }))
