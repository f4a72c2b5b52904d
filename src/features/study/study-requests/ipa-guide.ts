/** How each sound of English is made, told in Vietnamese. */
export type IpaGuide = { ipa?: string; guide?: string }[];
