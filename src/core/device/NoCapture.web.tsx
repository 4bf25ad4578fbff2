/** No page can keep a browser from it. */
export const NoCapture = () => null;
