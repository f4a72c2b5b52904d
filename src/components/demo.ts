import type { ComponentType } from 'react';

/**
 * A widget's page in the debug tools: its states, working. Lives beside the widget in
 * `Name.demo.tsx` and is found by that ending.
 */
export type DemoModule = { default: ComponentType };
