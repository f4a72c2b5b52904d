/** How many learners go up at the end of the week, and how many go down. */
export const PROMOTED = 5;
export const RELEGATED = 4;

/** The leagues, the lowest first. Women's and men's names alternate, like the faces in `table.ts`. */
export const LEAGUES = [
  {
    name: 'Giải đấu gỗ',
    strength: 1,
    rivals: `Thu Trang, Quốc Bảo, Ngọc Hân, Đức Thắng, Phương Linh, Hoàng Nam, Mai Chi, Tuấn Kiệt,
      Hải Yến, Văn Hùng, Khánh Vy, Thanh Tùng, Kim Oanh, Gia Huy, Bích Ngọc, Trọng Nghĩa`,
  },
  {
    name: 'Giải đấu đồng',
    strength: 1.25,
    rivals: `Thùy Dương, Minh Quân, Lan Phương, Hữu Phước, Thanh Hà, Nhật Minh, Cẩm Tú, Đình Khôi,
      Hồng Nhung, Công Thành, Mỹ Duyên, Bá Long, Tuyết Mai, Anh Tuấn, Diễm My, Xuân Trường`,
  },
  {
    name: 'Giải đấu bạc',
    strength: 1.5,
    rivals: `Hà My, Việt Anh, Thảo Nguyên, Hải Đăng, Quỳnh Như, Tiến Dũng, Minh Thư, Quang Vinh,
      Ánh Tuyết, Duy Khánh, Yến Nhi, Thái Sơn, Hoài An, Chí Hiếu, Kiều Trinh, Mạnh Cường`,
  },
  {
    name: 'Giải đấu vàng',
    strength: 2,
    rivals: `Tường Vi, Đăng Khoa, Bảo Ngân, Trung Kiên, Diệu Linh, Phúc Lâm, Hương Giang, Hồng Phúc,
      Trúc Quỳnh, Thế Anh, Thanh Trúc, Ngọc Sơn, Minh Nguyệt, Quốc Việt, Lệ Thu, Vĩnh Hưng`,
  },
  {
    name: 'Giải đấu ngọc',
    strength: 2.5,
    rivals: `Khánh Ngân, Hoàng Long, Phương Thảo, Tấn Phát, Ngọc Diệp, Bảo Lâm, Thiên Kim, Đức Minh,
      Vân Anh, Gia Khánh, Thanh Vân, Hữu Nghĩa, Bảo Trân, Minh Triết, Như Ý, Quang Huy`,
  },
].map(({ rivals, ...league }) => ({ ...league, rivals: rivals.split(/,\s+/) }));

/** How many leagues a learner goes up at the end of the week. -1 means one down. */
export type Change = 1 | 0 | -1;

export function changeAt(league: number, place: number): Change {
  const learners = LEAGUES[league]!.rivals.length + 1;
  if (place <= PROMOTED) return league < LEAGUES.length - 1 ? 1 : 0;
  return place > learners - RELEGATED && league > 0 ? -1 : 0;
}
