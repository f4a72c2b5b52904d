export default function TransitionScreen() {
  return null;
}
