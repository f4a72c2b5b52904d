const { withGradleProperties, withPodfile } = require('expo/config-plugins');

/**
 * Lets phones set the inputs of vector figures. Without these switches, the figures' player is built on a
 * runtime that throws when an input is set. Later releases of the player have only that runtime, so the
 * player's version is pinned.
 */
module.exports = (config) => {
  const onAndroid = withGradleProperties(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: [
      ...modResults.filter(({ key }) => key !== 'USE_RIVE_LEGACY'),
      { type: 'property', key: 'USE_RIVE_LEGACY', value: 'true' },
    ],
  }));
  return withPodfile(onAndroid, ({ modResults, ...rest }) => {
    const line = '$UseRiveLegacy = true\n';
    const contents = line + modResults.contents.replace(line, '');
    return { ...rest, modResults: { ...modResults, contents } };
  });
};
