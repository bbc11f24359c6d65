/** The map without the members that are undefined. */
export const withoutUnset = <Map extends object>(map: Map): Map =>
  Object.fromEntries(Object.entries(map).filter(([, value]) => value !== undefined)) as Map;
