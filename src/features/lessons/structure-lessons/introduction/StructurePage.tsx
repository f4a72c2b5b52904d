import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { ratioH, ratioW } from '#/theme/scale';

import { AnimationExample } from './AnimationExample';
import type { PageProps } from './beats';
import { OnePlace } from './page-layout';
import { StructureRows } from './StructureRows';
import { TextColor } from './TextColor';

/**
 * The second page of a structure's introduction: the structure, a changing line above it, and examples
 * below.
 */
export function StructurePage({ data, cues, beat }: PageProps) {
  const isBetween = (from: number, until: number) => beat >= from && beat < until;

  return (
    <View style={styles.page}>
      <OnePlace>
        <TopLine text={data.text_screen_2} isShow={isBetween(cues.lead, cues.examplesLead)} />
        <TopLine text="Ví dụ nhé:" isShow={isBetween(cues.examplesLead, cues.closing)} />
        <TopLine text={data.text_1_screen_4} isShow={beat >= cues.closing} />
      </OnePlace>
      <StructureRows
        english={data.word_highlight}
        vietnamese={data.word_vi_highlight}
        isShow={beat >= cues.structure}
      />
      <OnePlace>
        <View>
          <AnimationExample
            data={data.text_1_screen_3}
            isShow={isBetween(cues.firstExample, cues.closing)}
          />
          <AnimationExample
            data={data.text_2_screen_3}
            isShow={isBetween(cues.secondExample, cues.closing)}
          />
        </View>
        <ElementAnimation isShow={beat >= cues.end}>
          <TextColor text={data.text_2_screen_4} />
        </ElementAnimation>
      </OnePlace>
    </View>
  );
}

/**
 * One of the lines that alternate above the chips. It is aligned to the bottom, so that it is right above
 * the chips even if another line is taller.
 */
const TopLine = ({ text, isShow }: { text?: string; isShow: boolean }) => (
  <ElementAnimation isShow={isShow} containerStyle={styles.topLine}>
    <TextColor text={text} />
  </ElementAnimation>
);

const styles = StyleSheet.create({
  page: { paddingTop: ratioH(64), paddingBottom: ratioH(16), paddingHorizontal: ratioW(16) },
  topLine: { marginTop: 'auto' },
});
