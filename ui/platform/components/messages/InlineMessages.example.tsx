/*
 * Shows inline messages and alerts with sample content: one group per type, a validation summary,
 * a long group, a success that closes itself, and the small alerts. The examples have no service
 * behind them; only `ClosesByItself` keeps state.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { ErrorInlineAlert, InfoInlineAlert, WarningInlineAlert } from './InlineAlert';
import { InlineMessages } from './InlineMessages';

/**
 * Does nothing when called, but its presence matters: a warning group gets a close button only if
 * its first message has `onDismiss`.
 */
const noop = () => {};
const second = { color: 'var(--color-ink-second)' };

/**
 * The groups appear in the order of `GROUPS`, not of this markup: the lasting success comes first,
 * then the error, the warning, the static information and the global message.
 */
export const Types = () => (
  <InlineMessages>
    <InlineMessages.Error>
      <strong>2 fields need your attention</strong>
      <div style={second}>Start date, hourly rate</div>
    </InlineMessages.Error>
    <InlineMessages.Warning onDismiss={noop}>Two shifts overlap on Friday.</InlineMessages.Warning>
    <InlineMessages.SuccessPersistent>Your changes are saved.</InlineMessages.SuccessPersistent>
    <InlineMessages.StaticInfo>
      Your request for May 6 to 8 was approved by Bram Ødegård.
    </InlineMessages.StaticInfo>
    <InlineMessages.Global icon="icon-copy">
      Ioana Pătrașcu shared a dashboard with you.
    </InlineMessages.Global>
  </InlineMessages>
);

const label = (value: string) => [{ value, isFieldLabel: true }];
const required = (value: string) => ({
  errorCode: 'field required',
  template: '{fieldLabel} is required.',
  parameters: label(value),
});

export const FormErrors = () => (
  <InlineMessages>
    <InlineMessages.Validation
      errors={[
        required('First name'),
        required('Job title'),
        {
          errorCode: 'INVALID FORMAT',
          template: '{fieldLabel} isn’t in the right format.',
          parameters: label('Phone number'),
        },
      ]}
    />
  </InlineMessages>
);

const NAMES = ['Amélie Noël', 'Bram Ødegård', 'Ioana Pătrașcu', 'Søren Åkesson', 'Zoë Ibáñez'];

/**
 * Five warnings exceed the three that a collapsed group shows, so two wait behind the "Show 2
 * more" button.
 */
export const ManyOfOneType = () => (
  <InlineMessages>
    <InlineMessages.Messages
      messages={NAMES.map((name) => ({
        type: 'warning',
        message: `The timesheet of ${name} is still open.`,
        onDismiss: noop,
      }))}
    />
  </InlineMessages>
);

/**
 * Only the length of `saved` is read. `onDismiss` empties the list once the group has closed,
 * which removes the message. Without that, the closed group would keep its key, and saving again
 * would show nothing.
 */
export const ClosesByItself = () => {
  const [saved, setSaved] = useState<number[]>([]);
  return (
    <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
      <StyledButton label="Save" primary onClick={() => setSaved([...saved, saved.length])} />
      <div style={{ width: '100%' }}>
        <InlineMessages>
          {saved.length > 0 && (
            <InlineMessages.Success onDismiss={() => setSaved([])}>
              Your changes are saved.
            </InlineMessages.Success>
          )}
        </InlineMessages>
        <p>Pay period: July 1 to 15</p>
      </div>
    </div>
  );
};

/**
 * These alerts need no `InlineMessages` around them. Without a `title`, each icon is named by its
 * severity.
 */
export const Alerts = () => (
  <div style={{ display: 'grid', gap: 8, justifyItems: 'start' }}>
    <ErrorInlineAlert>The bank account is missing.</ErrorInlineAlert>
    <WarningInlineAlert>The contract ends in 12 days.</WarningInlineAlert>
    <InfoInlineAlert modifiers="m-small-icon">Paid on the last working day.</InfoInlineAlert>
  </div>
);
