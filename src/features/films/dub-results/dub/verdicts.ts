import { scoreColor } from '#/components/score/score-band';
import { SCORE_COLORS } from '#/features/films/videos/lookup/LookupText';
import { CommonColors } from '#/theme/colors';

/** The verdicts on a total score. Each applies to scores up to `upTo`. */
const VERDICTS = [
  {
    upTo: 30,
    title: 'Mình tin bạn có thể làm tốt hơn.',
    subtitle:
      'Người tính không bằng máy tính, và máy bảo là bạn nên luyện tập phát âm IPA một tí rồi thử lại sau ha.',
  },
  {
    upTo: 40,
    title: 'Cố lên bạn nhé!',
    subtitle: 'Funfact: 80% học viên tăng ít nhất 20 điểm sau mỗi lần học phần 2.Lồng tiếng',
  },
  { upTo: 50, title: 'Cần cù bù nói hay.', subtitle: 'Hay là mình thử lại lần nữa nhé?' },
  {
    upTo: 60,
    title: 'Khá là ổn rồi đấy!',
    subtitle: 'Khi rảnh rỗi bạn lại mở ra lồng tiếng lại cho hoàn hảo hơn nha!!',
  },
  {
    upTo: 70,
    title: 'Tuyệt vời bạn ơi!',
    subtitle: 'Một người bản xứ nói rằng đã hiểu những gì bạn nói đó.',
  },
  {
    upTo: 80,
    title: 'Top 20% xuất sắc nhất',
    subtitle: 'Máy tính cũng khó phân biệt được bạn với người bản xứ.',
  },
  {
    upTo: 90,
    title: 'Bạn đang bỏ xa 90% học viên',
    subtitle: 'Hay là bạn xem xét theo nghề lồng tiếng đi!',
  },
  {
    upTo: Infinity,
    title: 'Bạn là nhất!',
    subtitle: 'Bạn thực sự là một quái vật tiếng Anh, chúa tể phát âm, thiên tài lồng tiếng.',
  },
];

export const getText = (total?: number) =>
  VERDICTS.find(({ upTo }) => total !== undefined && total <= upTo);

export const totalColor = (total?: number) =>
  scoreColor(total, { ...SCORE_COLORS, none: CommonColors.gray1 });
