export default function SearchLearfeedScreen() {
  return null;
}
