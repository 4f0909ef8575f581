interface ClassicScreen {
  title: string;
  text: string;
  /** A topic in the help panel that explains the screen. */
  topic?: { label: string; trigger_id: string; id: string };
}

/** Screens that only the classic site has. */
export const classicScreens: Record<string, ClassicScreen> = {
  Timecards: {
    title: 'Time cards',
    text: 'The time cards of the last pay period are closed. Changes go through payroll.',
    topic: { label: 'How hours become pay', trigger_id: 'time', id: '503' },
  },
  PayStatements: {
    title: 'Pay statements',
    text: 'The statement of this month comes with the next payday.',
  },
};
