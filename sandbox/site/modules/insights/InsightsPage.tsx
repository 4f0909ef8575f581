import { localize } from '@tovu/i18n';
import { $headers, User } from '@tovu/runtime';
import { type CSSProperties, useEffect, useState } from 'react';
import './insights.css';

interface Growth {
  years: { year: number; people: number; joined: number }[];
}

/** How the company has grown. */
export function InsightsPage() {
  const [growth, setGrowth] = useState<Growth | 'failed' | 'signedOut'>();
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew.
  useEffect(() => {
    setGrowth(undefined);
    const request = new AbortController();
    loadGrowth(request.signal).then(setGrowth, () => {
      if (!request.signal.aborted) setGrowth('failed');
    });
    return () => request.abort();
  }, [attempt]);
  return (
    <div className="insights">
      <h1>{localize('site.insights.title')}</h1>
      <p className="u-second">
        {localize('site.insights.subtitle', {
          name: User.first_name,
          company: User.company?.name,
        })}
      </p>
      {growth === 'failed' && (
        <Failure
          title={localize('site.notLoaded')}
          text={localize('core.checkConnection')}
          label={localize('actions.tryAgain')}
          onClick={() => setAttempt(attempt + 1)}
        />
      )}
      {growth === 'signedOut' && (
        <Failure
          title={localize('core.sessionEnded.title')}
          text={localize('core.sessionEnded.text')}
          label={localize('actions.signInAgain')}
          // The service leads from here to the login page.
          onClick={() => location.reload()}
        />
      )}
      {typeof growth === 'object' && <Years {...growth} />}
    </div>
  );
}

interface FailureProps {
  title: string;
  text: string;
  /** The way on. */
  label: string;
  onClick: () => void;
}

const Failure = ({ title, text, label, onClick }: FailureProps) => (
  <div className="insights__failure" role="alert">
    <h2>{title}</h2>
    <p className="u-second">{text}</p>
    <button type="button" onClick={onClick}>
      {label}
    </button>
  </div>
);

/** In the session of the page, and in the user's language. */
async function loadGrowth(signal: AbortSignal): Promise<Growth | 'signedOut'> {
  const session = new URLSearchParams(location.search).get('ActiveSessionId') ?? '';
  const headers = { ...$headers.get(), 'X-ACTIVE-SESSION-ID': session };
  const answer = await fetch('/ta/rest/ui/insights/growth', { headers, signal });
  if (answer.status === 401) return 'signedOut';
  if (!answer.ok) throw new Error(`The service answered with ${answer.status}.`);
  return answer.json();
}

function Years({ years }: Growth) {
  const most = Math.max(...years.map(({ people }) => people));
  const format = new Intl.NumberFormat(User.locale?.id);
  return (
    <table className="insights__years">
      <thead className="u-visually-hidden">
        <tr>
          <th scope="col">{localize('site.insights.year')}</th>
          <th scope="col">{localize('site.insights.people')}</th>
          <th scope="col">{localize('site.insights.joined')}</th>
        </tr>
      </thead>
      <tbody>
        {years.map(({ year, people, joined }) => (
          <tr key={year}>
            <th scope="row">{year}</th>
            <td>
              <span className="insights__bar" style={{ '--share': people / most } as CSSProperties}>
                {format.format(people)}
              </span>
            </td>
            <td className="u-second">+{format.format(joined)}</td>
          </tr>
        ))}
      </tbody>
    </table>
  );
}
