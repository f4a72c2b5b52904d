/** Seconds before a code can be asked for again the same way. */
export const TIME_COUNTDOWN_OTP = 30;
/** Seconds before a learner who waits for a message or a call is offered a plain SMS. */
export const TIME_COUNTDOWN_OTP_SMS = 45;
