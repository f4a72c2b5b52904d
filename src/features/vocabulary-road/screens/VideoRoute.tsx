export default function VideoRoute() {
  return null;
}
