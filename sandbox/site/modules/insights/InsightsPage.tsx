/*
 * Loads the company's yearly figures and shows them as a table, or a notice that tells why they
 * are missing. A single state value drives the page: it is undefined while loading, a string after
 * a failure and an object once there are figures. Trying again raises `attempt`, which makes the
 * effect drop the old request and start another.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { isLike, type Sample } from '../../data/isLike';
import { callService } from './callService';
import './insights.css';
import '../../parts/texts';
import './texts';

interface Growth {
  years: { year: number; people: number; joined: number; left: number }[];
}

/**
 * An answer is compared with this sample before it is used as `Growth`, so the two have to change
 * together.
 */
const GROWTH: Sample<Growth> = { years: [{ year: 0, people: 0, joined: 0, left: 0 }] };

/** Why the figures about the company's growth couldn't be loaded. */
type Failure = 'unanswered' | 'unavailable' | 'refused' | 'signedOut';

/** Shows how the company has grown. */
export function InsightsPage() {
  const [growth, setGrowth] = useState<Growth | Failure>();
  // The number itself has no meaning; a new value merely makes the effect run again.
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again with each attempt.
  useEffect(() => {
    // Takes away the previous notice while another attempt is running.
    setGrowth(undefined);
    const request = new AbortController();
    loadGrowth(request.signal).then((answer) => {
      // Aborting makes `loadGrowth` resolve to `unanswered`. Without this check, a dropped request
      // would put that failure over the state of the next one.
      if (!request.signal.aborted) setGrowth(answer);
    });
    return () => request.abort();
  }, [attempt]);
  return (
    <div className="insights">
      <h1 id="feature-title">{localize('site.insights.title')}</h1>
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

/**
 * Turns errors into a `Failure` instead of rejecting, so the effect needs no `catch`.
 */
async function loadGrowth(signal: AbortSignal): Promise<Growth | Failure> {
  try {
    // The request ends when the effect is cleaned up or after 60 seconds. After a timeout the
    // effect's own signal isn't aborted, so the user does see the notice.
    const answer = await callService('/ui/insights/growth', {
      signal: AbortSignal.any([signal, AbortSignal.timeout(60_000)]),
    });
    // The status is checked before the body is read, since an error page that isn't JSON would
    // otherwise end up as `unanswered`.
    if (answer.status === 401) return 'signedOut';
    if ([502, 503, 504].includes(answer.status)) return 'unavailable';
    // For other unsuccessful answers, such as status 500, this is `false` and the body stays
    // unread.
    const growth: unknown = answer.ok && (await answer.json());
    return isLike<Growth>(growth, GROWTH) ? growth : 'refused';
  } catch {
    // There was no response, or a network's own page instead of the service's JSON.
    return 'unanswered';
  }
}

/**
 * Needs an entry for each `Failure`, as the notice looks up its text here.
 */
const REASONS = {
  unanswered: 'core.connectionLost',
  unavailable: 'core.serviceUnavailable',
  refused: 'core.serverError',
  signedOut: 'core.sessionEnded.text',
};

/** Uses the client's class names, as a module that is built separately can't import its components. */
function FailureNotice({ failure, onRetry }: { failure: Failure; onRetry: () => void }) {
  const isSignedOut = failure === 'signedOut';
  return (
    <div className="c-page-notice" role="alert">
      <span className="c-page-notice__sign">
        <i className="c-icon icon-exception" aria-hidden="true" />
      </span>
      <h2>{localize(isSignedOut ? 'core.sessionEnded.title' : 'site.notLoaded')}</h2>
      <div className="c-page-notice__text">{localize(REASONS[failure])}</div>
      <div className="c-page-notice__buttons">
        {/* If the session has ended, the button reloads the page, and the service redirects to the login. */}
        <button
          type="button"
          className="c-button"
          onClick={isSignedOut ? () => location.reload() : onRetry}
        >
          <span className="c-button__label">
            {localize(isSignedOut ? 'actions.signInAgain' : 'actions.tryAgain')}
          </span>
        </button>
      </div>
    </div>
  );
}

function Years({ years }: Growth) {
  // The longest bar belongs to the year with the most people. With 40 and 80 people, the shares
  // are 0.5 and 1.
  const most = Math.max(...years.map(({ people }) => people));
  // Formats the counts but not the year, which would otherwise get a thousands separator in many
  // languages.
  const format = new Intl.NumberFormat(User.locale?.id);
  return (
    <table className="insights__years">
      <thead className="u-second">
        <tr>
          <th scope="col">{localize('site.insights.year')}</th>
          <th scope="col">{localize('site.insights.people')}</th>
          <th scope="col">{localize('site.insights.joined')}</th>
          <th scope="col">{localize('site.insights.left')}</th>
        </tr>
      </thead>
      <tbody>
        {years.map(({ year, people, joined, left }) => (
          <tr key={year}>
            <th scope="row">{year}</th>
            <td>
              <span className="insights__bar" style={{ '--share': people / most }}>
                {format.format(people)}
              </span>
            </td>
            <td className="u-second">{format.format(joined)}</td>
            <td className="u-second">{format.format(left)}</td>
          </tr>
        ))}
      </tbody>
    </table>
  );
}
