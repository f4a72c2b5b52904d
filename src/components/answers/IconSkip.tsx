/*
 * Draws a snail from layered paths, where later ones cover earlier ones: body, mouth, eyes,
 * feelers and then the shell.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

interface Props extends SvgProps {
  /** The colour of the lines. */
  customFill?: string;
}

/**
 * A closed outline that is drawn twice, first filled and then stroked, so that the line lies on
 * top of the grey.
 */
const BODY =
  'M2.2 20.6C1.5 20.6 1.3 19.8 1.9 19.4C4.6 17.6 9 18 12.6 17.6C15.6 17.2 16.4 15.4 16.4 12.6V11.4' +
  'C16.4 8.9 17.9 7.4 20 7.4C22.1 7.4 23.6 8.9 23.6 11.2C23.6 16.9 20.6 20.6 15.2 20.6Z';

/** A snail, the icon for slow playback. */
export function IconSkip({ customFill = 'gray', ...props }: Props) {
  // The caller's props come last and can replace the default size. The `viewBox` stays 25 by 24,
  // so the drawing scales with it.
  return (
    <Svg width={25} height={24} viewBox="0 0 25 24" fill="none" {...props}>
      <Path d={BODY} fill="gray" />
      <Path d={BODY} stroke={customFill} strokeWidth={0.75} strokeLinejoin="round" />
      <Path d="M19 12.6C19.5 13.4 20.9 13.4 21.4 12.6" stroke={customFill} strokeLinecap="round" />
      <Path
        d="M17.4 11.3a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0M21.3 11.3a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0"
        fill="#FF9D97"
      />
      <Path
        d="M17.2 8L16.1 4.3a1.1 1.1 0 1 1 1.3 -0.4L18.6 7.5ZM21.4 7.5L22.4 3.9a1.1 1.1 0 1 1 1.3 0.4L22.8 8Z"
        fill="gray"
      />
      <Path
        d="M2.6 11.6a6.2 6.2 0 1 0 12.4 0a6.2 6.2 0 1 0 -12.4 0ZM6.4 12.2a2.6 2.6 0 1 1 5.2 0a2.6 2.6 0 1 1 -5.2 0Z"
        fill="gray"
        fillRule="evenodd"
        stroke={customFill}
        strokeWidth={0.75}
      />
    </Svg>
  );
}
