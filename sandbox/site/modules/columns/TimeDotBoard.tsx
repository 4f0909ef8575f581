/*
 * Renders a board of employees from the data it is given, with a picture or an empty frame, the
 * job and a word for presence.
 */
import { localize } from '@tovu/i18n';
import './columns.css';
import './texts';

interface Person {
  account_id: number;
  display_name: string;
  photo_href?: string;
  job: string;
  /**
   * Decides the order, the wording and the `data-in` attribute, which is left out for those who
   * are absent.
   */
  is_in: boolean;
}

/** Shows which employees are at work. Those who are present come first. */
export default function TimeDotBoard({ data }: { data: { people?: Person[] } }) {
  // `toSorted` returns a copy, so the array in the props keeps its order. Sorting is stable: out,
  // in, in becomes the second, the third, then the first person.
  const people = (data.people ?? []).toSorted((a, b) => Number(b.is_in) - Number(a.is_in));
  return (
    <ul className="columns-board">
      {people.map(({ account_id, display_name, photo_href, job, is_in }) => (
        <li key={account_id} data-in={is_in || undefined}>
          {photo_href ? (
            <img className="columns-picture" src={photo_href} alt="" />
          ) : (
            <span className="columns-picture" />
          )}
          <span>
            <b>{display_name}</b>
            <small>{job}</small>
          </span>
          <small className="columns-board__state">
            {localize(is_in ? 'site.columns.isIn' : 'site.columns.isOut')}
          </small>
        </li>
      ))}
    </ul>
  );
}
