/**
 * Replaces a file of the navigation library (see `metro.config.js`). That file imports all of React Native
 * for this one object, so all of it would load and run at startup.
 */
export { InteractionManager } from 'react-native';
