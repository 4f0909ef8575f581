/*
 * Shows a popup in which time off is requested for an employee, and exports it as a quick action.
 * Opening it loads the balances that fill the list of types, and sending the form posts to the
 * same address. Both requests go through `call`, which stores the balances or the failure texts
 * and moves the popup to its next state.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, type FormEvent, useEffect, useId, useState } from 'react';
import { callService } from './callService';
import './requestTimeOff.css';
import './texts';

interface PopupProps {
  account: { accountId: string | number; displayName?: string };
  onActionCompleted: () => void;
  onClose: () => void;
}

/**
 * `kind` is the value that is sent, while the option shows the label and the days, as in "Holiday
 * (12)".
 */
interface Balance {
  kind: string;
  label: string;
  days_left: number;
}

/**
 * `loading` leads to `ready` or `notLoaded`, and `saving` leads to `sent` or back to `ready`, so
 * that the user can correct the entries and send again.
 */
type State = 'loading' | 'notLoaded' | 'ready' | 'saving' | 'sent';

function RequestTimeOffPopup({ account, onActionCompleted, onClose }: PopupProps) {
  // Encoding keeps the id within one segment of the path: "a/b" becomes "a%2Fb".
  const path = `/ui/employees/${encodeURIComponent(account.accountId)}/time-off`;
  const [balances, setBalances] = useState<Balance[]>([]);
  const [state, setState] = useState<State>('loading');
  const [failures, setFailures] = useState<string[]>([]);
  // Also serves as the base of the form's id, through which the submit button in the footer
  // reaches the form that it stands outside of.
  const titleId = useId();

  // Takes a request that is already under way, and resolves to whether it succeeded instead of
  // rejecting.
  const call = async (request: Promise<Response>, next: State, nextAfterFailure: State) => {
    setFailures([]);
    try {
      const answer = await request;
      const body = await answer.json();
      // A refusal is recognized by the lack of a `balances` array, not by the status. The answer
      // to a sent request must therefore contain the balances, too.
      if (!Array.isArray(body?.balances)) throw new Refusal(body);
      setBalances(body.balances);
      setState(next);
      return true;
    } catch (error) {
      // Without a response, the message says that the service may have saved the request.
      const unanswered = next === 'sent' ? 'core.saveUnanswered' : 'core.connectionLost';
      // A refusal brings its own texts. Other errors, including a body that isn't JSON, get the
      // general message.
      setFailures(error instanceof Refusal ? error.texts : [localize(unanswered)]);
      setState(nextAfterFailure);
      return false;
    }
  };
  // Returns nothing, because React would take a returned value for the effect's cleanup function.
  const load = () => {
    setState('loading');
    call(callService(path), 'ready', 'notLoaded');
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once for each employee.
  useEffect(load, [path]);

  const send = async (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // The button stays enabled while saving, so this is what keeps a second click from sending the
    // request again.
    if (state !== 'ready') return;
    setState('saving');
    // The fields are read from the form by their names: `kind`, `from` and `to`. This has to
    // happen before the first `await`, as `currentTarget` is reset once the event has been
    // handled.
    const body = JSON.stringify(Object.fromEntries(new FormData(event.currentTarget)));
    const headers = { 'Content-Type': 'application/json' };
    const request = callService(path, { method: 'POST', body, headers });
    // After a failure the caller isn't notified, and the popup shows the reasons above the form.
    if (await call(request, 'sent', 'ready')) onActionCompleted();
  };
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the dialog gets the focus when it opens.
    <div className="c-popup m-width-small" role="dialog" tabIndex={0} aria-labelledby={titleId}>
      <div className="c-popup__header">
        <div className="c-popup__sub-title">{account.displayName}</div>
        <div className="c-popup__main-title" id={titleId}>
          {localize('site.insights.timeOff.title')}
        </div>
      </div>
      <form className="c-popup__body insights-time-off" id={`${titleId}form`} onSubmit={send}>
        {failures.map((text) => (
          <p key={text} className="insights-time-off__failure" role="alert">
            {text}
          </p>
        ))}
        {state === 'sent' ? (
          <p role="status">{localize('site.insights.timeOff.sent')}</p>
        ) : (
          <>
            <label>
              {localize('site.insights.timeOff.kind')}
              <select name="kind" disabled={!balances.length}>
                {balances.map(({ kind, label, days_left }) => (
                  <option key={kind} value={kind}>
                    {label} ({days_left})
                  </option>
                ))}
              </select>
            </label>
            <DayField name="from" label={localize('site.insights.timeOff.from')} />
            <DayField name="to" label={localize('site.insights.timeOff.to')} />
          </>
        )}
      </form>
      <div className="c-popup__footer">
        <div className="c-popup__footer-buttons">
          <button type="button" className="c-button" onClick={onClose}>
            {localize('site.insights.timeOff.close')}
          </button>
          {state === 'notLoaded' && (
            <button type="button" className="c-button m-primary" onClick={load}>
              {localize('actions.tryAgain')}
            </button>
          )}
          {state !== 'sent' && state !== 'notLoaded' && (
            <button
              type="submit"
              form={`${titleId}form`}
              className="c-button m-primary"
              disabled={state === 'loading'}
              aria-busy={state === 'saving' || undefined}
            >
              {localize('site.insights.timeOff.send')}
            </button>
          )}
        </div>
      </div>
    </div>
  );
}

/**
 * `type` and `required` follow the spread props, so a caller can't override them.
 */
const DayField = ({ label, ...props }: ComponentProps<'input'> & { label: string }) => (
  <label>
    {label}
    <input {...props} type="date" required />
  </label>
);

/** The service's reasons for refusing a request for time off. */
class Refusal extends Error {
  readonly texts: string[];

  constructor(body?: { user_messages?: { text: string }[] }) {
    super('The service has refused.');
    // Copes with a body that is null or has no messages.
    const messages = body?.user_messages?.map(({ text }) => text) ?? [];
    // There is at least one text, so a refusal is always visible to the user.
    this.texts = messages.length ? messages : [localize('core.serverError')];
  }
}

/** Adds "Request time off" to an employee's quick links. The action opens a popup with a form. */
export default {
  type: 'QUICK_ACTION',
  // A getter, so the label is looked up when it is read and not when the module loads.
  get label() {
    return localize('site.insights.timeOff.title');
  },
  popupComponent: RequestTimeOffPopup,
};
