// A run must not carry the base style that every `Text` sets.
// oxlint-disable-next-line no-restricted-imports
import { Text as ToolkitText, type TextProps } from 'react-native';

/** A stretch inside a `Text`. What its style doesn't set, it takes from the text around it. */
export const TextRun = (props: TextProps) => <ToolkitText allowFontScaling={false} {...props} />;
