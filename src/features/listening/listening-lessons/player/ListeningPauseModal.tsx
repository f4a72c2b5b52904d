import { ModalClose, type StopQuestion } from '#/components/modals/ModalClose';

/** Asks a learner who is leaving a listening lesson. */
export const ListeningPauseModal = (question: StopQuestion) => (
  <ModalClose {...question} isStacked subTitle="" txtButtonContinue="Tiếp tục học" />
);
