/** The reminder is kept by code above the widgets, which hands in here how to ask for its time. */

let pick = () => {};

export function registerNotificationTimePicker(picker: () => void): void {
  pick = picker;
}

/** Lets the learner choose when to be reminded of practising. */
export const pickNotificationTime = () => pick();
