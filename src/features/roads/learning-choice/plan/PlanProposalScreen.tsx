import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const PlanProposalScreen = () => null;

export default screen(SCREEN_NAME.PLAN_PROPOSAL_SCREEN, PlanProposalScreen);
