import { Fonts } from '#/theme/fonts';

import { Text } from '../Text';
import { GlobalTranslateText } from './GlobalTranslateText';

export default function GlobalTranslateTextDemo() {
  return (
    <>
      <Text>Chạm vào một từ để xem nghĩa.</Text>
      <GlobalTranslateText
        data={{
          text: "Good morning! I'm hungry, so let's have breakfast together.\nDo you like coffee or tea?\nI like coffee.",
        }}
      />
      <GlobalTranslateText
        data={{ text: 'a beautiful mountain in the north of Vietnam', timeout: 8000 }}
        styles={{
          textItem: {
            ...Fonts.BeVietnamProSemiBold,
            fontSize: 24,
            lineHeight: 30,
            textAlign: 'center',
          },
        }}
      />
    </>
  );
}
