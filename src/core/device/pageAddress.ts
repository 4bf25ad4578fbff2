/** Where the page behind a link can be read. */
export const pageAddress = (link: string) => link;
