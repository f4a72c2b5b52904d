// What the people of the course look like.
export const CAST = {
  barista: {
    hair: ['bun', 'brown'],
    wears: ['apron', ['#FFFFFF', '#E6EEF2'], '#158F87'],
    mouth: 'laugh',
  },
  waiter: {
    skin: 'warm',
    hair: ['short', 'black'],
    wears: ['vest', ['#3B5287', '#253255'], '#FFFFFF'],
  },
  receptionist: {
    hair: ['bob', 'black'],
    wears: ['blazer', ['#FFA27C', '#F26F4C'], '#fff'],
    hat: 'headset',
  },
  attendant: {
    skin: 'warm',
    hair: ['bun', 'black'],
    wears: ['scarf', ['#2CC7B6', '#12928F'], '#FF8A5B'],
    hat: 'crewHat',
    hatColors: ['#2CC7B6', '#12928F'],
    mouth: 'laugh',
  },
  driver: {
    skin: 'tan',
    hair: ['short', 'black'],
    wears: ['shirt', ['#8FB7F0', '#5C8AD8']],
    hat: 'cap',
    hatColors: ['#FFD64A', '#F9A825'],
    mouth: 'laugh',
  },
  doctor: {
    hair: ['short', 'brown'],
    wears: ['coat', ['#FFFFFF', '#E3EEF3'], '#7CCBF2'],
    glasses: true,
  },
  seller: {
    skin: 'brown',
    hair: ['curly', 'black'],
    wears: ['shirt', ['#FFD64A', '#F9A825']],
    mouth: 'laugh',
  },
  interviewer: {
    hair: ['ponytail', 'brown'],
    wears: ['blazer', ['#4B6398', '#253255'], '#FFE3D6'],
  },
  colleague: { skin: 'warm', hair: ['spiky', 'black'], wears: ['badge', ['#A9D8F5', '#6FB2E6']] },
  girl: { hair: ['long', 'black'], wears: ['sweater', ['#FFB08A', '#FF8A5B']] },
  boy: {
    skin: 'warm',
    hair: ['spiky', 'brown'],
    wears: ['sweater', ['#7BEBD0', '#1FB9A8']],
    mouth: 'laugh',
  },
  teacher: {
    skin: 'tan',
    hair: ['bob', 'brown'],
    wears: ['shirt', ['#B7A6F5', '#7C63E6']],
    glasses: true,
  },
  grandmother: { hair: ['bun', 'grey'], wears: ['sweater', ['#F2A0B4', '#D9718C']], glasses: true },
  guide: {
    skin: 'tan',
    hair: ['short', 'brown'],
    wears: ['shirt', ['#9BD67C', '#5BAA4C']],
    hat: 'sunHat',
    hatColors: ['#FFF0CE', '#F3D18F'],
    mouth: 'laugh',
  },
  boss: {
    hair: ['thin', 'grey'],
    wears: ['suit', ['#4B5A80', '#2A3560'], '#F26F4C'],
    moustache: true,
    glasses: true,
  },
  neighbour: {
    skin: 'warm',
    hair: ['curly', 'ginger'],
    wears: ['sweater', ['#8FB7F0', '#5C8AD8']],
    mouth: 'laugh',
  },
};
