/*
 * Renders the survey popup as its single child, without props.
 */
import { PopupSurvey } from './PopupSurvey';

export default function Popups() {
  return (
    <>
      <PopupSurvey />
    </>
  );
}
