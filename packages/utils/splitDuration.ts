export interface DurationParts {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** The units that a countdown shows; what is less than a second is cut. */
export function splitDuration(milliseconds: number): DurationParts {
  const seconds = Math.floor(milliseconds / 1000);
  return {
    days: Math.floor(seconds / 86_400),
    hours: Math.floor(seconds / 3600) % 24,
    minutes: Math.floor(seconds / 60) % 60,
    seconds: seconds % 60,
  };
}
