// A data module among the routes: the router lists it, so it needs a default export, and nothing links to it.
export default function NoScreen() {
  return null;
}
