/*
 * Lets a tester send the app what reaches a phone from outside: links and NFC tags. Nothing calls
 * the app directly. Each button writes the link or the tag into the simulator's settings, through
 * which it gets to the app. The form keeps its draft in its own state until it is submitted.
 */
import { type FormEvent, useState } from 'react';
import { Choice, Group, Switch } from './controls';
import { changeSettings, type DeepLinkEvent } from './simulator/settings';
import { usePhoneSettings } from './usePhoneSettings';

/**
 * `as const` keeps the event names as literal types, so that a choice fits `DeepLinkEvent` and
 * isn't just any string.
 */
const LINKS = [
  ['navigate-deep-link', 'To a page'],
  ['oauth-deep-link', 'To sign in'],
] as const;

/** An NFC tag with the text "Front desk", in the format of the phone's reader. */
const TAG = {
  tag: {
    id: [4, 81, 222, 17, 90, 2, 128],
    ndefMessage: [
      { tnf: 1, type: [84], id: [], payload: [2, ...new TextEncoder().encode('enFront desk')] },
    ],
  },
};

/** Sends links and NFC tags to the app. They wait until the app listens for them. */
export function EventSwitches() {
  const { hasNfc } = usePhoneSettings();
  return (
    <Group title="From outside">
      <LinkForm />
      <Switch
        label="NFC"
        isOn={hasNfc}
        onChange={(isOn) => changeSettings({ hasNfc: isOn })}
        action={
          <button type="button" disabled={!hasNfc} onClick={() => changeSettings({ tag: TAG })}>
            Hold a tag to it
          </button>
        }
      />
    </Group>
  );
}

function LinkForm() {
  const [event, setEvent] = useState<DeepLinkEvent>('navigate-deep-link');
  // Starts with an address on the site that serves this page, whatever its host and port.
  const [url, setUrl] = useState(`${location.origin}/ta/in-app/acme/time/timesheet`);
  const open = (submit: FormEvent) => {
    // Without this, the browser would submit the form itself and load the page anew. It has
    // already checked that the field holds a URL.
    submit.preventDefault();
    changeSettings({ link: { event, url } });
  };
  return (
    <form onSubmit={open}>
      <Choice label="Link" value={event} options={LINKS} onChange={setEvent} />
      <div className="switchboard__buttons">
        <input
          type="url"
          aria-label="Address of the link"
          value={url}
          required
          onChange={(change) => setUrl(change.target.value)}
        />
        <button type="submit">Open</button>
      </div>
    </form>
  );
}
