/** Screens that only the older site has. */
export const classicScreens: Record<string, { title: string; text: string }> = {
  Timecards: {
    title: 'Time cards',
    text: 'The time cards of the last pay period are closed. Changes go through payroll.',
  },
  PayStatements: {
    title: 'Pay statements',
    text: 'The statement of this month comes with the next payday.',
  },
};
