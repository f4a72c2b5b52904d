import { ModalRemove } from './popups/ModalRemove';
import { PopupAddWord } from './popups/PopupAddWord';
import { PopupChoosePhrase } from './popups/PopupChoosePhrase';

export default function Popups() {
  return (
    <>
      <ModalRemove />
      <PopupAddWord />
      <PopupChoosePhrase />
    </>
  );
}
