export default function RegisterSuccess() {
  return null;
}
