/** The text of the about page, written like the privacy policy. */
export const about = `
**"KIVO - Digital Business Platform"** is the first and only super app and complete business solution in Bangladesh. It is a project of
Kivo Digital Limited, a company registered in 2020 under the Companies Act, 1994, and a sister concern of Kivo Group, which builds
digital services for everyday life and work.

**"KIVO - Digital Business Platform"** is a marketplace of digital services. Here users buy and sell products and services of many kinds,
from any place and at any time, under the business-to-business (B2B), business-to-consumer (B2C) and consumer-to-consumer (C2C) models.

We are committed to the satisfaction, the security and the convenience of everyone who uses our platform.
`;
