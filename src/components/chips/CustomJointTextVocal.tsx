import { RETRY, type FillingRules } from './filling';
import { GapText } from './GapText';
import type { GlobalJointTextProps } from './GlobalJointText';
import { useJointTextHandle } from './joint-text-handle';
import { useFilling } from './use-filling';

type Props = Omit<GlobalJointTextProps, 'maxWrongAnswer'>;

const SOLVE_AFTER = 1500;
/**
 * The number of wrong answers that are cleared for another try. The next one is replaced by the right
 * answer.
 */
const CLEARED_TRIES = 2;

/**
 * A sentence with a gap that takes a whole word at a time. It plays no sound for right and wrong, because
 * the `GlobalAnswer` cards below it do.
 */
export function CustomJointTextVocal({
  ref,
  content,
  right = '',
  textColor,
  containerStyle,
  ...host
}: Props) {
  const rules: FillingRules = {
    right,
    separator: '',
    isComplete: (pieces) => pieces.join('') !== '',
    next: (attempt, isRight) => {
      if (isRight) return undefined;
      return attempt > CLEARED_TRIES ? { event: { type: 'solve' }, after: SOLVE_AFTER } : RETRY;
    },
  };
  const [filling, send] = useFilling(content, rules, { ...host, isSilent: true });
  useJointTextHandle(ref, right, send);

  return (
    <GapText
      content={content}
      right={right}
      // Shows underscores instead of a hint before the next try.
      filling={{ ...filling, isHinted: false }}
      textColor={textColor}
      containerStyle={containerStyle}
    />
  );
}
