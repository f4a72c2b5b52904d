/*
 * Shows figures under the conditions that their players must handle: inputs that change, triggers
 * from a button or a timer, every kind of fit, and many figures at once. Inputs flow down as props
 * from this component's state, while triggers go through a `FigureHandle` ref. All files come from
 * one folder of the API's host.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { settings } from '#/constants/settings';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Figure, type FigureHandle } from './Figure';
import type { Fit } from './fit';

/**
 * The `.json` ending makes `Figure` choose the player for strips.
 */
const at = (name: string) => `${settings.API_URL}/media/figures/${name}.json`;

const PERSON = { width: ratioW(100), height: ratioW(172) };
const SMALL = { width: ratioW(48), height: ratioW(84) };
const BOX = { width: ratioW(100), height: ratioW(60) };

/**
 * Drawn three times over, which gives 24 figures from 8 files, since `loadFigure` shares one
 * request per address.
 */
const CROWD = ['player', 'grandmother', 'baker', 'driver', 'girl', 'neighbour', 'guide', 'child'];

/**
 * Alignment only moves a figure up or down, as `fitInto` always centres it horizontally. With
 * `fill` there is no space left to align.
 */
const FITS: Fit[] = [
  { fit: 'contain' },
  { fit: 'contain', alignment: 'bottomCenter' },
  { fit: 'cover', alignment: 'topCenter' },
  { fit: 'cover', alignment: 'center' },
  { fit: 'cover', alignment: 'bottomCenter' },
  { fit: 'fill' },
];

/** A figure whose mouth moves ten times a second. */
function Talker() {
  const figure = useRef<FigureHandle>(null);
  useEffect(() => {
    let mouth = 0;
    const timer = setInterval(() => {
      // Runs 1, 2, 3, 4, 5, 0 and then starts over. Each number is fired as the name of a trigger.
      mouth = (mouth + 1) % 6;
      figure.current?.fire(`${mouth}`);
    }, 100);
    // Without this, the timer would keep running after the demo is closed.
    return () => clearInterval(timer);
  }, []);
  return (
    <Figure
      ref={figure}
      url={at('taxi-driver')}
      width={ratioW(160)}
      height={ratioW(240)}
      stateMachine="sm_01"
    />
  );
}

export default function FigureDemo() {
  const [run, setRun] = useState(false);
  // Goes through 0, 1, 2, 3 and back to 0.
  const [direction, setDirection] = useState(0);
  const cat = useRef<FigureHandle>(null);
  return (
    <>
      <Figure {...PERSON} url={at('player')} stateMachine="person" inputs={{ run, direction }} />
      <GlobalButton isLinear text={run ? 'Đứng lại' : 'Đi'} onPress={() => setRun(!run)} />
      <GlobalButton isLinear text="Quay" onPress={() => setDirection((direction + 1) % 4)} />

      <Figure ref={cat} {...BOX} url={at('cat')} stateMachine="thing" />
      <GlobalButton isLinear text="Chạm" onPress={() => cat.current?.fire('tap')} />

      <Talker />

      <View style={styles.row}>
        {FITS.map((fit, index) => (
          <View key={index} style={styles.box}>
            <Figure {...BOX} {...fit} url={at('girl')} />
          </View>
        ))}
      </View>

      <Text size={13}>Cả làng đi dạo</Text>
      <View style={styles.row}>
        {[...CROWD, ...CROWD, ...CROWD].map((name, index) => (
          <Figure
            key={index}
            {...SMALL}
            url={at(name)}
            stateMachine="person"
            inputs={{ run: true }}
          />
        ))}
      </View>
    </>
  );
}

/**
 * `Figure` doesn't clip what it draws, so the box must cut off what `cover` pushes over its edges.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  box: { backgroundColor: CommonColors.gray3, overflow: 'hidden' },
});
