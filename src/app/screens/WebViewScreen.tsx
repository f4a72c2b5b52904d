export default function WebViewScreen() {
  return null;
}
