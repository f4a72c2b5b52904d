/**
 * Stands in for the navigator's own file, which imports the whole toolkit for this one object: all of it would
 * load and run at the start.
 */
export { InteractionManager } from 'react-native';
