import { screen, type ScreenProps } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

type Props = ScreenProps<typeof SCREEN_NAME.RIVE_AI_TALKING, ['data']>;

/** A talk by voice with one character, who fills the screen. */
function NewRiveAITalking({ data }: Props) {
  return data.id ? null : null;
}

export default screen(SCREEN_NAME.RIVE_AI_TALKING, NewRiveAITalking, ['data']);
