import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const DailyReportScreen = () => null;

export default screen(SCREEN_NAME.DAILY_REPORT_SCREEN, DailyReportScreen);
