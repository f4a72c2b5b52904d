/*
 * Fills one common tip sheet with three kinds of help for a listening step. The sheets hold no
 * state: the caller opens and closes them through isShown and learns through onContinue that the
 * learner moves on. The texts are optional and are handed on as they are, even when undefined.
 */
import { TipSentence, TipText } from '../sheet/texts';
import { TipSheet } from '../sheet/TipSheet';

export interface SheetData {
  audio?: string;
  answer_text_1?: string;
  tips?: string;
  sen_vi?: string;
  sen_en?: string;
}

export interface SheetProps {
  data: SheetData;
  isShown: boolean;
  onContinue: () => void;
  /**
   * Reaches the sheet only in ModalExplaination, whose rest props carry it along.
   */
  isLoading: boolean;
}

export const ModalSuggest = ({ data, isShown, onContinue }: SheetProps) => (
  <TipSheet
    isDimming
    title="Chú ý cụm từ in đậm"
    buttonText="Tiếp tục"
    isShown={isShown}
    onContinue={onContinue}
  >
    <TipText text={data.tips} />
  </TipSheet>
);

export const ModalTip = ({ data, isShown, onContinue }: SheetProps) => (
  <TipSheet
    title="Mẹo nghe hiểu"
    buttonText="Câu tiếp theo"
    audio={data.audio}
    isShown={isShown}
    onContinue={onContinue}
  >
    <TipText text={data.tips} />
    <TipSentence text={data.answer_text_1} />
  </TipSheet>
);

/** Opens after the summary question, and explains the answer. @public */
export const ModalExplaination = ({ data, ...sheet }: SheetProps) => (
  <TipSheet title="Giải thích" buttonText="Hoàn thành" audio={data.audio} {...sheet}>
    <TipText isPlain text={data.tips} />
    <TipSentence size={16} text={data.sen_vi} />
    <TipSentence text={data.sen_en} />
  </TipSheet>
);
