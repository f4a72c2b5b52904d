export default function SearchPhoneScreen() {
  return null;
}
