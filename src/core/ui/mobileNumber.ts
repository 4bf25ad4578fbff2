/** Bengali digits as the ones that the servers read; a blank that a keyboard or a pasted text brings along goes. */
export const plainNumber = (text: string) => text.trim().replace(/[০-৯]/g, digit => String(digit.charCodeAt(0) - 0x9e6));

/** A mobile number as the servers know it, also when it's pasted or filled in as "+880 1711-111111". A digit too many stays: without it, the number may be somebody else's. */
export const mobileNumber = (text: string) =>
  plainNumber(text)
    .replace(/\D/g, '')
    .replace(/^(00)?88(?=01)/, '');

/** Whether it's a whole mobile number of one of the country's operators. */
export const isMobile = (text: string) => /^01[3-9]\d{8}$/.test(text);
