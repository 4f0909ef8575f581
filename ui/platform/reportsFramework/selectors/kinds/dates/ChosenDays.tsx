interface ChosenDaysProps {
  /** Where little room is left, it can only be heard. */
  head: string;
  days: string;
}

/** Tells which days a choice like "last month" stands for. */
export const ChosenDays = ({ head, days }: ChosenDaysProps) => (
  <>
    <span className="c-chosen-days__head">{head} </span>
    <strong>{days}</strong>
  </>
);
