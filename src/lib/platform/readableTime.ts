/** Null for a time that came in a form which this engine cannot read: writing it out would throw. */
export const readableTime = (time: Date | null): Date | null =>
  time && !Number.isNaN(time.getTime()) ? time : null;
