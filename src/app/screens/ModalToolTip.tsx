export default function ModalToolTip() {
  return null;
}
