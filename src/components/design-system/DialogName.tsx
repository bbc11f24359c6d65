/**
 * Stands inside a sheet or dialog. In a browser it names that by its first heading, or by `label` while it has
 * none. Phones read a dialog's content without a name.
 */
export function DialogName(_props: { label?: string }) {
  return null;
}
