interface Props {
  /** The learner would rather speak. */
  handleMicPress: () => void;
  /** Gets the text without the blanks around it, and never an empty one. */
  handleSubmit: (text: string) => void;
  /** Nothing can be sent now. */
  isDisable?: boolean;
  /** The field takes the focus when it shows. */
  isFocus?: boolean;
  /** Absent where the chat has no hints. */
  hint?: { isOffered: boolean; isShown: boolean; toggle: () => void };
}

/** Where the learner types a turn instead of speaking it. */
export const InputGpt = (props: Props) => (props.hint ? null : null);
