import { GlobalLineTestLevel } from './GlobalLineTestLevel';
import { placeIn, stateAt } from './road';
import { RoadHeader } from './RoadHeader';

/**
 * A section of a test. `begin` and `end` are its first and last question, counted from 1 through the whole
 * test.
 */
export interface SectionLine {
  title?: string;
  length: number;
  begin: number;
  end: number;
}

interface Props {
  data?: SectionLine[];
  /**
   * The number of the current question, counted from 1. A number beyond the last question means that the
   * test is done.
   */
  position: number;
  onPressIconLeft?: () => void;
}

/**
 * The header of a test, with a bar for each section. The more questions a section has, the longer its bar.
 */
export function GlobalGroupLinesTestLevel({ data = [], position, onPressIconLeft }: Props) {
  const lines = data.map(({ title, length, begin, end }) => {
    const phase = { title: title ?? '', quantity: length, begin: begin - 1, end };
    return {
      title,
      length,
      stateLine: stateAt(position - 1, phase),
      step: placeIn(phase, position - 1),
    };
  });
  const total = data.at(-1)?.end ?? 0;

  return (
    <RoadHeader
      title={lines.find(({ stateLine }) => stateLine === 'SELECTED')?.title}
      now={Math.min(position, total)}
      total={total}
      onPressIconLeft={onPressIconLeft}
    >
      {lines.map((line, index) => (
        <GlobalLineTestLevel key={index} {...line} />
      ))}
    </RoadHeader>
  );
}
