import { ModalClose, type StopQuestion } from '#/components/modals/ModalClose';

/** Asks the learner whether to stop a listening lesson. */
export const ListeningPauseModal = (question: StopQuestion) => (
  <ModalClose {...question} isStacked subTitle="" txtButtonContinue="Tiếp tục học" />
);
