import { GlobalHighLightText } from './GlobalHighLightText';

export default function GlobalHighLightTextDemo() {
  return (
    <>
      <GlobalHighLightText content="tôi rất thích dog của bạn" lightWords="dog" />
      <GlobalHighLightText content="dog là bạn tốt của con người" lightWords="dog" />
      <GlobalHighLightText content="Hẹn gặp bạn vào Monday nhé" lightWords="Monday" />
      <GlobalHighLightText content="Câu này không có từ đó" lightWords="cat" />
    </>
  );
}
