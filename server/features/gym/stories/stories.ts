type Passage = readonly [english: string, vietnamese: string];

export interface Story {
  id: number;
  title: string;
  /** The name of the story's picture, which is one of the course's scenes. */
  scene: string;
  /** The likes that the story has from the start. The learner's own is added. */
  likes: number;
  passages: Passage[];
}

/** All stories, newest first. */
export const stories: Story[] = [
  {
    id: 10,
    title: 'Chiếc ô bị quên',
    scene: 'umbrella',
    likes: 12345,
    passages: [
      [
        'It rains all morning.\nMinh takes his purple umbrella and gets on the bus.',
        'Trời mưa suốt buổi sáng. Minh cầm chiếc ô màu tím và lên xe buýt.',
      ],
      [
        'At the office he looks for it. It is not there!\n"Oh no," he says. "It is on the bus."',
        'Đến văn phòng, anh tìm chiếc ô. Nó không có ở đó! "Ôi không," anh nói. "Nó ở trên xe buýt."',
      ],
      [
        'In the evening the sun is out. Minh gets on the same bus. The driver smiles and gives him the purple umbrella.',
        'Buổi tối trời tạnh ráo. Minh lên đúng chiếc xe buýt đó. Bác tài mỉm cười và đưa anh chiếc ô tím.',
      ],
    ],
  },
  {
    id: 9,
    title: 'Bữa sáng ngon',
    scene: 'egg',
    likes: 9999,
    passages: [
      [
        'On Sunday Lan gets up early. She wants to cook breakfast for her mother.',
        'Chủ nhật, Lan dậy sớm. Em muốn nấu bữa sáng cho mẹ.',
      ],
      [
        'She has two eggs, some rice and a tomato.\nThe first egg falls on the floor.\nThe second egg is too salty.',
        'Em có hai quả trứng, một ít cơm và một quả cà chua. Quả trứng đầu tiên rơi xuống sàn. Quả thứ hai thì mặn quá.',
      ],
      [
        'Her mother tries it and drinks a lot of water. "This is the best breakfast of my life," she says.',
        'Mẹ nếm thử rồi uống thật nhiều nước. "Đây là bữa sáng ngon nhất đời mẹ," mẹ nói.',
      ],
    ],
  },
  {
    id: 8,
    title: 'Con mèo của hàng xóm',
    scene: 'door',
    likes: 10000,
    passages: [
      [
        'Every night at ten, a cat sits at our door.\nIt is big, orange and very hungry.',
        'Mỗi tối lúc mười giờ, có một con mèo ngồi trước cửa nhà mình. Nó to, màu cam và rất đói.',
      ],
      [
        'I give it some fish. It eats, says "meow" and goes away.',
        'Mình cho nó ít cá. Nó ăn, kêu "meo" rồi đi.',
      ],
      [
        'One day I meet my neighbour. "My cat is so fat," he says, "but it never eats at home!" I look at the cat. The cat looks at the sky.',
        'Một hôm mình gặp bác hàng xóm. "Mèo nhà bác béo quá," bác nói, "mà ở nhà nó có ăn gì đâu!" Mình nhìn con mèo. Con mèo nhìn lên trời.',
      ],
    ],
  },
  {
    id: 7,
    title: 'Chuyến tàu đầu tiên',
    scene: 'train',
    likes: 870,
    passages: [
      [
        'Nam is seven. Today he takes a train for the first time. He sits next to the window.',
        'Nam bảy tuổi. Hôm nay em đi tàu lần đầu tiên. Em ngồi cạnh cửa sổ.',
      ],
      [
        'He sees green rice fields, a long river and a boy on a buffalo.\nThe boy waves. Nam waves back.',
        'Em thấy những cánh đồng lúa xanh, một con sông dài và một cậu bé cưỡi trâu. Cậu bé vẫy tay. Nam vẫy lại.',
      ],
      [
        '"Are we there?" asks Nam after ten minutes.\n"No," says his father. "We are still in Hanoi."',
        '"Mình đến nơi chưa ạ?" Nam hỏi sau mười phút. "Chưa con," bố nói. "Mình vẫn đang ở Hà Nội."',
      ],
    ],
  },
  {
    id: 6,
    title: 'Quán cà phê yên tĩnh',
    scene: 'cafe',
    likes: 2100,
    passages: [
      [
        'Mai has a test tomorrow. She goes to a quiet cafe with three books and her phone.',
        'Ngày mai Mai có bài kiểm tra. Cô đến một quán cà phê yên tĩnh với ba cuốn sách và chiếc điện thoại.',
      ],
      [
        'First she takes a photo of her coffee.\nThen she answers her friends.\nThen she watches a video about a dancing dog.',
        'Đầu tiên cô chụp ảnh ly cà phê. Rồi cô trả lời bạn bè. Rồi cô xem một video về chú chó biết nhảy.',
      ],
      [
        "It is nine o'clock. The cafe closes. Mai opens her first book on the way home.",
        'Chín giờ rồi. Quán đóng cửa. Trên đường về, Mai mở cuốn sách đầu tiên.',
      ],
    ],
  },
  {
    id: 5,
    title: 'Đôi giày mới',
    scene: 'shoes',
    likes: 640,
    passages: [
      [
        'Huy buys new purple shoes. They are beautiful and expensive.',
        'Huy mua một đôi giày tím mới. Đôi giày đẹp và đắt tiền.',
      ],
      [
        'He walks slowly. He does not play football. He does not walk in the rain.\nHis friends call him "the old man".',
        'Cậu đi chậm rãi. Cậu không đá bóng. Cậu không đi dưới mưa. Bạn bè gọi cậu là "ông cụ".',
      ],
      [
        'On Friday a small child steps on his left shoe. Huy looks at it. Then he laughs and runs to play football.',
        'Thứ Sáu, một em bé giẫm lên chiếc giày bên trái. Huy nhìn nó. Rồi cậu cười và chạy đi đá bóng.',
      ],
    ],
  },
  {
    id: 4,
    title: 'Bài hát của bà',
    scene: 'music',
    likes: 3050,
    passages: [
      [
        'My grandmother is eighty. She cannot read, but she knows a hundred songs.',
        'Bà mình tám mươi tuổi. Bà không biết đọc, nhưng bà thuộc cả trăm bài hát.',
      ],
      [
        'At night she sings to my little sister. My sister sleeps. Then my father sleeps. Then the dog sleeps.',
        'Buổi tối bà hát cho em gái mình nghe. Em ngủ. Rồi bố ngủ. Rồi con chó cũng ngủ.',
      ],
      [
        'I write her songs in a book.\n"Why?" she asks.\n"So I can sing them too," I say.',
        'Mình chép những bài hát của bà vào một cuốn sổ. "Để làm gì?" bà hỏi. "Để cháu cũng hát được ạ," mình nói.',
      ],
    ],
  },
  {
    id: 3,
    title: 'Một tấm vé',
    scene: 'ticket',
    likes: 410,
    passages: [
      [
        'There is one ticket for the film tonight. Hoa wants it. Her brother wants it too.',
        'Chỉ còn một vé xem phim tối nay. Hoa muốn đi. Anh trai cô cũng muốn đi.',
      ],
      [
        '"You can go," says Hoa.\n"No, you can go," says her brother.\nThey talk for an hour.',
        '"Anh đi đi," Hoa nói. "Không, em đi đi," anh cô nói. Hai anh em nói mãi cả tiếng đồng hồ.',
      ],
      [
        'Their mother comes in with her coat. "Thank you for the ticket," she says. "The film starts now. Good night!"',
        'Mẹ bước vào, áo khoác đã mặc sẵn. "Cảm ơn hai đứa về tấm vé nhé," mẹ nói. "Phim bắt đầu rồi. Chúc ngủ ngon!"',
      ],
    ],
  },
  {
    id: 2,
    title: 'Người bạn ở phòng gym',
    scene: 'tired',
    likes: 275,
    passages: [
      [
        'Tuan starts at the gym on Monday. He is tired after five minutes.',
        'Thứ Hai, Tuấn bắt đầu đi tập gym. Mới năm phút anh đã mệt.',
      ],
      [
        'An old woman runs next to him. She is fast. She talks and laughs.\n"How old are you?" he asks.\n"Seventy-two," she says.',
        'Một bà cụ chạy bên cạnh anh. Bà chạy nhanh. Bà vừa nói vừa cười. "Bà bao nhiêu tuổi ạ?" anh hỏi. "Bảy mươi hai," bà đáp.',
      ],
      [
        'On Tuesday Tuan comes again. He wants to be like her.',
        'Thứ Ba Tuấn lại đến. Anh muốn được như bà.',
      ],
    ],
  },
  {
    id: 1,
    title: 'Câu hỏi của thầy',
    scene: 'question',
    likes: 1520,
    passages: [
      [
        '"What is the longest word in English?" asks the teacher.\nNobody answers.',
        '"Từ dài nhất trong tiếng Anh là gì?" thầy giáo hỏi. Không ai trả lời.',
      ],
      [
        'Binh is new in the class. He is shy, but he has an idea.\n"Smiles," he says.\n"Why?" asks the teacher.',
        'Bình mới vào lớp. Cậu nhút nhát, nhưng cậu có một ý. "Smiles," cậu nói. "Vì sao?" thầy hỏi.',
      ],
      [
        '"There is a mile between the first letter and the last letter."\nEverybody laughs. Now Binh has many friends.',
        '"Vì giữa chữ đầu và chữ cuối có cả một dặm (mile)." Cả lớp cười. Giờ thì Bình có nhiều bạn.',
      ],
    ],
  },
];
