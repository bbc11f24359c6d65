// This file holds data, but lies among the routes. The router lists it, so it needs a default export; nothing links to
// it.
export default function NoScreen() {
  return null;
}
