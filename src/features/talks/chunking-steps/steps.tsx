import dialogue from './dialogue/steps';
import spoken from './spoken/steps';

export default { ...dialogue, ...spoken };
