/**
 * Renders nothing: it takes no props and returns null.
 */
export default function RegisterScreen() {
  return null;
}
