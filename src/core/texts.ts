/** A text without the web addresses in it; nothing for what is no text. */
export const withoutLinks = (text: unknown) => (typeof text === 'string' ? text.replace(/https?:\/\/\S*/g, '') : '');
