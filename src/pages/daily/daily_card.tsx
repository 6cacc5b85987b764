/** Leads to the daily challenge, and shows whether today's is done. */
export const DailyCard = () => null;
