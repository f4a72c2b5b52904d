import { grounds } from './grounds.mjs';
import { people } from './people.mjs';
import { talkers } from './taxi-driver.mjs';
import { things } from './things.mjs';

export const figures = { ...grounds, ...people, ...talkers, ...things };
