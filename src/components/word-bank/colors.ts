/** The colours of the chips in a word bank. */
export const colors = {
  white: '#F3F3F3',
  border: '#BFBFBF40',
  slot: '#F9F9F9',
  right: { border: '#A5D6A7', shadow: '#D6F4DE', background: '#E8F5E9', text: '#34C659' },
  wrong: {
    border: '#F69999',
    shadow: '#FDDEDA',
    background: '#FFEBEE',
    text: 'rgba(249, 77, 76, 1)',
  },
};
