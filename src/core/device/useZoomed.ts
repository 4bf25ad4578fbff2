/** Whether the person has enlarged the page, as only browsers let them. */
export const useZoomed = () => false;
