const LEFT_LOBE = 'C10.5 3.5 9.26 3 7.5 3A5.5 5.5 0 0 0 2 8.5C2 10.8 3.5 12.55 5 14';
const RIGHT_LOBE = 'C13.5 3.5 14.74 3 16.5 3A5.5 5.5 0 0 1 22 8.5C22 10.8 20.5 12.55 19 14';
/** From the tip up to the notch; both halves share it, so that together they are whole. */
const CRACK = 'L13.15 17.4 10.5 14.5 12.9 11.3 10.7 8.2Z';

/** A heart in a box of 24 by 24, and its two halves. */
export const HEART_PATH = `M12 5${LEFT_LOBE}L12 21 19 14C20.5 12.55 22 10.8 22 8.5A5.5 5.5 0 0 0 16.5 3C14.74 3 13.5 3.5 12 5Z`;
export const LEFT_HALF_PATH = `M12 5${LEFT_LOBE}L12 21${CRACK}`;
export const RIGHT_HALF_PATH = `M12 5${RIGHT_LOBE}L12 21${CRACK}`;
