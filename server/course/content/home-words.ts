import type { WordEntry } from './types';

/**
 * Words of the vocabulary road's first stage: greetings, the family, numbers, the house, clothes and school.
 */
export const homeWords: Record<string, WordEntry> = {
  hello: {
    mixed: 'Vừa bước vào lớp, mình vẫy tay và nói hello.',
    heard: ['Say hello to Anna.', 'Chào Anna đi nào.'],
    read: ['I say hello when I come in.', 'Mình nói xin chào khi bước vào.'],
    isPictured: true,
  },
  name: {
    mixed: 'Bố mẹ đặt cho mình cái name là Lan.',
    heard: ['My name is Lan.', 'Tên mình là Lan.'],
    read: ['What is your name?', 'Tên bạn là gì?'],
    order: ['your name', 'name your', 'Sở hữu+N'],
  },
  friend: {
    mixed: 'Nam là friend thân nhất của mình từ hồi lớp một.',
    heard: ['This is my friend.', 'Đây là bạn mình.'],
    read: ['Nam is my best friend.', 'Nam là bạn thân nhất của mình.'],
    isPictured: true,
  },
  meet: {
    mixed: 'Chiều nay chúng mình hẹn meet nhau ở công viên.',
    heard: ['Nice to meet you.', 'Rất vui được gặp bạn.'],
    read: ['Can we meet at the park?', 'Chúng mình gặp nhau ở công viên nhé?'],
  },
  goodbye: {
    mixed: 'Trước khi lên xe về nhà, Nam nói goodbye với cả nhóm.',
    heard: ['Thank you and goodbye.', 'Cảm ơn và tạm biệt.'],
    read: ['I say goodbye and go home.', 'Mình nói tạm biệt rồi về nhà.'],
  },

  family: {
    mixed: 'Tối nào cả family mình cũng ăn cơm cùng nhau.',
    heard: ['I love my family.', 'Mình yêu gia đình mình.'],
    read: ['There are four people in my family.', 'Gia đình mình có bốn người.'],
    isPictured: true,
  },
  mother: {
    mixed: 'Người sinh ra mình và ru mình ngủ là mother.',
    heard: ['My mother is a teacher.', 'Mẹ mình là giáo viên.'],
    read: ['I love my mother.', 'Mình yêu mẹ mình.'],
    order: ['my mother', 'mother my', 'Sở hữu+N'],
  },
  father: {
    mixed: 'Ông nội là người sinh ra father của mình.',
    heard: ['My father is tall.', 'Bố mình cao.'],
    read: ['My mother and father are at home.', 'Bố mẹ mình đang ở nhà.'],
  },
  sister: {
    mixed: 'Mai là sister của mình, hơn mình ba tuổi và có mái tóc dài.',
    heard: ['My sister likes music.', 'Chị gái mình thích âm nhạc.'],
    read: ['She is my big sister.', 'Chị ấy là chị gái của mình.'],
    isPictured: true,
  },
  brother: {
    mixed: 'Bố mẹ có hai con: brother của mình là con trai, còn mình là con gái.',
    heard: ['I have one brother.', 'Mình có một anh trai.'],
    read: ['He is my big brother.', 'Anh ấy là anh trai của mình.'],
    order: ['big brother', 'brother big', 'Adj+N'],
  },

  number: {
    mixed: 'Bảy là number may mắn của mình.',
    heard: ['What is your number?', 'Số của bạn là bao nhiêu?'],
    read: ['Seven is my lucky number.', 'Bảy là con số may mắn của mình.'],
    order: ['lucky number', 'number lucky', 'Adj+N'],
  },
  first: {
    mixed: 'Lan là người first về đích nên được huy chương vàng.',
    heard: ['She is the first.', 'Cô ấy là người đầu tiên.'],
    read: ['January is the first month.', 'Tháng Một là tháng đầu tiên.'],
    isPictured: true,
  },
  second: {
    mixed: 'Nam về đích second, ngay sau người thắng cuộc.',
    heard: ['He is the second.', 'Cậu ấy là người thứ hai.'],
    read: ['February is the second month.', 'Tháng Hai là tháng thứ hai.'],
  },
  half: {
    mixed: 'Cắt đôi cái bánh, mỗi đứa ăn half.',
    heard: ['I want half a cake.', 'Mình muốn một nửa cái bánh.'],
    read: ['Five is half of ten.', 'Năm là một nửa của mười.'],
  },
  hundred: {
    mixed: 'Một thế kỷ dài đúng hundred năm.',
    heard: ['I have a hundred books.', 'Mình có một trăm quyển sách.'],
    read: ['Ten times ten is one hundred.', 'Mười nhân mười bằng một trăm.'],
    isPictured: true,
  },

  house: {
    mixed: 'Ông bà mình sống trong một house mái đỏ có vườn.',
    heard: ['This is my house.', 'Đây là ngôi nhà của mình.'],
    read: ['We live in a  small house.', 'Chúng mình sống trong một ngôi nhà nhỏ.'],
    isPictured: true,
  },
  room: {
    mixed: 'Ở tầng hai, mình có một room riêng để ngủ và học bài.',
    heard: ['My room is small.', 'Phòng mình nhỏ.'],
    read: ['This is a big room.', 'Đây là một căn phòng rộng.'],
    order: ['big room', 'room big', 'Adj+N'],
  },
  door: {
    mixed: 'Có khách gõ door, mình chạy ra mở.',
    heard: ['Please open the door.', 'Bạn mở cửa giúp mình nhé.'],
    read: ['Someone is at the front door.', 'Có ai đó ở cửa trước.'],
    isPictured: true,
  },
  window: {
    mixed: 'Mình kéo rèm, mở window cho nắng chiếu vào.',
    heard: ['Look out the window.', 'Nhìn ra ngoài cửa sổ kìa.'],
    read: ['I see the sky through the window.', 'Mình thấy bầu trời qua cửa sổ.'],
    isPictured: true,
  },
  kitchen: {
    mixed: 'Bố đang nấu bữa tối trong kitchen.',
    heard: ['This is our kitchen.', 'Đây là nhà bếp của chúng mình.'],
    read: ['We cook in the kitchen.', 'Chúng mình nấu ăn trong nhà bếp.'],
  },

  shirt: {
    mixed: 'Đi phỏng vấn, Nam cài kín cúc chiếc shirt và thắt cà vạt.',
    heard: ['I like your shirt.', 'Mình thích áo sơ mi của bạn.'],
    read: ['He has a white shirt.', 'Anh ấy có một chiếc áo sơ mi trắng.'],
    order: ['white shirt', 'shirt white', 'Adj+N'],
  },
  shoes: {
    mixed: 'Mình buộc chặt dây shoes rồi ra sân chạy bộ.',
    heard: ['These shoes are new.', 'Đôi giày này còn mới.'],
    read: ['I need a pair of shoes.', 'Mình cần một đôi giày.'],
    isPictured: true,
  },
  dress: {
    mixed: 'Mai đi dự tiệc với chiếc dress xoè dài qua gối.',
    heard: ['What a pretty dress!', 'Chiếc váy liền xinh quá!'],
    read: ['She has a long dress.', 'Cô ấy có một chiếc váy liền dài.'],
    isPictured: true,
  },
  hat: {
    mixed: 'Trời nắng lắm, nhớ đội hat khi ra ngoài nhé.',
    heard: ['Where is my hat?', 'Mũ của mình đâu rồi?'],
    read: ['He has a hat on his head.', 'Anh ấy đội một chiếc mũ trên đầu.'],
    isPictured: true,
  },
  wear: {
    mixed: 'Trời lạnh rồi, bạn nhớ wear áo ấm nhé.',
    heard: ['I wear a coat.', 'Mình mặc áo khoác.'],
    read: ['What do you wear to work?', 'Bạn mặc gì đi làm?'],
  },

  school: {
    mixed: 'Mỗi sáng, học sinh đi bộ đến school để học.',
    heard: ['I walk to school.', 'Mình đi bộ đến trường.'],
    read: ['The children go to school.', 'Bọn trẻ đến trường.'],
    isPictured: true,
  },
  teacher: {
    mixed: 'Cô Hoa là teacher dạy tiếng Anh lớp mình.',
    heard: ['Our teacher is kind.', 'Giáo viên của chúng mình rất hiền.'],
    read: ['She is a good teacher.', 'Cô ấy là một giáo viên giỏi.'],
    order: ['good teacher', 'teacher good', 'Adj+N'],
  },
  book: {
    mixed: 'Mình vừa đọc xong một book dày ba trăm trang.',
    heard: ['Open your book.', 'Bạn mở sách ra nhé.'],
    read: ['I read a book every week.', 'Mỗi tuần mình đọc một quyển sách.'],
    isPictured: true,
  },
  question: {
    mixed: 'Cô đưa ra một question khó, chưa ai trả lời được.',
    heard: ['I have a question.', 'Mình có một câu hỏi.'],
    read: ['Can I ask you a question?', 'Mình hỏi bạn một câu được không?'],
  },
  learn: {
    mixed: 'Mỗi ngày mình learn thêm năm từ mới.',
    heard: ['We learn English.', 'Chúng mình học tiếng Anh.'],
    read: ['I want to learn new words.', 'Mình muốn học từ mới.'],
  },
};
