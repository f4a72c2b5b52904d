import type { Ref } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { ShareCard, type ShareCardHandle } from '#/components/graphics/ShareCard';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { INVITATION } from '#/constants/invitation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { capitalizeFirstLetter } from '#/utils/texts';

import { Pictures } from '../pictures';
import { sourceOf, type ShareSheetData } from './share-data';

const PICTURE = { ...INVITATION, fileName: 'thanh-tich-lumora', format: 'png' } as const;

interface Props {
  ref: Ref<ShareCardHandle>;
  data: ShareSheetData;
  /** Called when the poster's picture has loaded. Only then is the poster complete. */
  onReady: () => void;
}

/** The poster that the learner shares: a finished picture from the server, or one that is drawn here. */
export function Poster({ ref, data: { image, share_poster }, onReady }: Props) {
  const { achievement_image, description } = share_poster ?? {};

  return (
    <ShareCard
      ref={ref}
      picture={PICTURE}
      size={SIZE}
      background={Pictures.share_bg}
      style={styles.card}
    >
      {achievement_image ? (
        <Image
          source={{ uri: achievement_image }}
          resizeMode="contain"
          style={styles.finished}
          onLoad={onReady}
        />
      ) : (
        <>
          <GlobalLookupHighlightText customLookup={LOOKUP} style={styles.text}>
            {capitalizeFirstLetter(description)}
          </GlobalLookupHighlightText>
          {image && (
            <Image
              source={sourceOf(image)}
              resizeMode="contain"
              style={styles.picture}
              onLoad={onReady}
            />
          )}
          <Image source={Images.praise_1} resizeMode="contain" style={styles.quibo} />
        </>
      )}
    </ShareCard>
  );
}

const SIZE = 900;

const LOOKUP = { b: { ...Fonts.BeVietnamProBold, fontSize: 70, color: CommonColors.yellow } };

const styles = StyleSheet.create({
  card: { justifyContent: 'center', paddingHorizontal: 100 },
  finished: { width: SIZE, height: SIZE },
  text: {
    ...Fonts.BeVietnamProBold,
    fontSize: 54,
    lineHeight: 84,
    textAlign: 'center',
    color: CommonColors.white,
  },
  picture: { width: 300, height: 300, marginTop: 84 },
  quibo: { width: 200, height: 200 },
});
