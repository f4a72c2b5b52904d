/** The first lesson of all has to be done before any other. */
export function PopupCantLearn() {
  return null;
}
