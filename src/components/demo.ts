import type { ComponentType } from 'react';

/**
 * A widget's page in the debug tools, which shows the widget's states in action. Its file is
 * `Name.demo.tsx`, beside the widget, and is found by that ending.
 */
export type DemoModule = { default: ComponentType };
