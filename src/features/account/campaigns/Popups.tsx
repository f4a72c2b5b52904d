/*
 * Returns a fragment, so it adds no view of its own.
 */
import { PopupUpdate } from './components/PopupUpdate';

export default function Popups() {
  return (
    <>
      <PopupUpdate />
    </>
  );
}
