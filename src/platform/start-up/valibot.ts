import * as valibot from 'valibot';

/** A phone's bundle holds all its code anyway. */
export const loadValibot = async () => valibot;
