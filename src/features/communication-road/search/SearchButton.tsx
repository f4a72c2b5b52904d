/** Leads to the search for a situation. */
export function SearchButton(_props: { handleInActiveAllItem?: () => void }) {
  return null;
}
