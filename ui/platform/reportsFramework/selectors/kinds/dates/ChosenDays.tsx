interface ChosenDaysProps {
  /** The text before the selected days. In a report's header, only screen readers get it. */
  head: string;
  days: string;
}

/** Shows the days that a choice such as "last month" stands for. */
export const ChosenDays = ({ head, days }: ChosenDaysProps) => (
  <>
    <span className="c-chosen-days__head">{head} </span>
    <strong>{days}</strong>
  </>
);
