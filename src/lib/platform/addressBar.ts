// A phone has no address bar: its links pass `redirectSystemPath`.
export {};
