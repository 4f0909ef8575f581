import { localize } from '@tovu/i18n';
import { $headers, User } from '@tovu/runtime';
import { type CSSProperties, useEffect, useState } from 'react';
import './insights.css';
import '../../parts/texts';
import './texts';

interface Growth {
  years: { year: number; people: number; joined: number }[];
}

/** Why the figures aren't there. */
type Failure = 'unreachable' | 'refused' | 'signedOut';

/** How the company has grown. */
export function InsightsPage() {
  const [growth, setGrowth] = useState<Growth | Failure>();
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew.
  useEffect(() => {
    setGrowth(undefined);
    const request = new AbortController();
    loadGrowth(request.signal).then((answer) => {
      if (!request.signal.aborted) setGrowth(answer);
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
      {typeof growth === 'string' && (
        <FailureNotice failure={growth} onRetry={() => setAttempt(attempt + 1)} />
      )}
      {typeof growth === 'object' && <Years {...growth} />}
    </div>
  );
}

/** In the session of the page, and in the user's language. */
async function loadGrowth(signal: AbortSignal): Promise<Growth | Failure> {
  const session = new URLSearchParams(location.search).get('ActiveSessionId') ?? '';
  const headers = { ...$headers.get(), 'X-ACTIVE-SESSION-ID': session };
  try {
    const answer = await fetch('/ta/rest/ui/insights/growth', { headers, signal });
    if (answer.ok) return await answer.json();
    return answer.status === 401 ? 'signedOut' : 'refused';
  } catch (error) {
    // So `fetch` says that no answer came.
    return error instanceof TypeError ? 'unreachable' : 'refused';
  }
}

const REASONS = {
  unreachable: 'core.checkConnection',
  refused: 'core.serverError',
  signedOut: 'core.sessionEnded.text',
};

function FailureNotice({ failure, onRetry }: { failure: Failure; onRetry: () => void }) {
  const isSignedOut = failure === 'signedOut';
  return (
    <div className="insights__failure" role="alert">
      <h2>{localize(isSignedOut ? 'core.sessionEnded.title' : 'core.pageNotLoaded')}</h2>
      <p className="u-second">{localize(REASONS[failure])}</p>
      {/* The service leads from the reloaded page to the login. */}
      <button type="button" onClick={isSignedOut ? () => location.reload() : onRetry}>
        {localize(isSignedOut ? 'actions.signInAgain' : 'actions.tryAgain')}
      </button>
    </div>
  );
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
