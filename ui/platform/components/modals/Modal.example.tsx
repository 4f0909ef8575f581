/*
 * Draws rows of buttons, each of which opens one kind of dialog with sample texts, so that the
 * dialogs can be looked at and tried by hand. The click handlers call `Modal` directly and pass no
 * callbacks, so an answer has no effect beyond the dialog itself. The dialogs get no id either,
 * which means that they take the place of one another. Only the progress examples depend on time,
 * and `wait` supplies it.
 */
import { Row } from '../buttons/exampleLayout';
import { StyledButton } from '../buttons/StyledButton';
import { Modal } from './Modal';

/**
 * Stands for work that takes a while. The promise is fulfilled after `ms` milliseconds and never
 * rejected, so these examples only show work that succeeds.
 */
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Some of these dialogs get a title and others only content, which shows both layouts of the head.
 */
export const Messages = () => (
  <Row>
    <StyledButton
      label="Success"
      onClick={() => Modal.success({ content: 'The timesheet of Zoë Müller is approved.' })}
    />
    <StyledButton
      label="Information"
      onClick={() =>
        Modal.info({
          title: 'Pay day moves to Thursday',
          content: 'Friday is a public holiday, so wages for March arrive a day earlier.',
        })
      }
    />
    <StyledButton
      label="Warning"
      onClick={() =>
        Modal.warning({ title: 'Two shifts overlap', content: 'Check Friday, March 14.' })
      }
    />
    <StyledButton
      label="Error"
      onClick={() =>
        Modal.error({ content: 'The pay period is closed. Ask payroll to open it again.' })
      }
    />
    <StyledButton
      label="Card reader"
      onClick={() =>
        Modal.nfc({ title: 'Ready to scan', content: 'Hold the card to the back of the phone.' })
      }
    />
  </Row>
);

/**
 * The two questions about unsaved changes get an empty object, since they bring their own texts.
 * The last one counts down from 60 seconds and reaches its end if nobody answers.
 */
export const Questions = () => (
  <Row>
    <StyledButton
      label="Confirm"
      onClick={() =>
        Modal.confirm({
          title: 'Send 12 timesheets to payroll?',
          content: 'You can’t change them afterwards.',
          okLabel: 'Send',
        })
      }
    />
    <StyledButton label="Unsaved changes" onClick={() => Modal.unsavedChanges({})} />
    <StyledButton label="Save before leaving" onClick={() => Modal.positiveDirtyCheck({})} />
    <StyledButton
      label="Cancel a request"
      onClick={() =>
        Modal.cancel({
          title: 'Withdraw your leave request?',
          content: 'August 4 to August 15, ten days.',
        })
      }
    />
    <StyledButton
      label="Session ends"
      onClick={() =>
        Modal.expiration({
          title: 'You have been away for a while',
          content: 'Do you want to stay signed in?',
          okLabel: 'Stay signed in',
          cancelLabel: 'Sign out',
          expirationSeconds: 60,
        })
      }
    />
  </Row>
);

/**
 * The second dialog keeps its red button disabled until the confirmation text is typed. Capitals
 * and spaces don't matter there, so "store12" is accepted for "Store 12".
 */
export const Destructive = () => (
  <Row>
    <StyledButton
      label="Delete"
      onClick={() =>
        Modal.delete({
          title: 'Delete “Night shift, Łódź”?',
          content: 'Six people are planned in it. They are told right away.',
        })
      }
    />
    <StyledButton
      label="Typed confirmation"
      onClick={() =>
        Modal.destruct({
          title: 'Remove all shifts of next week?',
          content: 'This removes 48 shifts from the plan of Store 12.',
          okLabel: 'Remove shifts',
          additionalLabel: 'Export first',
          confirmationText: 'Store 12',
          hasDangerNote: true,
        })
      }
    />
  </Row>
);

/**
 * The first dialog is tied to a promise and goes away when that is settled, here after three
 * seconds. The last one has 14 paragraphs, enough to make the body scroll and the head change its
 * look.
 */
export const Progress = () => (
  <Row>
    <StyledButton
      label="Saving"
      onClick={() =>
        Modal.progressAsync({
          promise: wait(3000),
          progressMessage: 'The schedule of 34 people is being updated.',
        })
      }
    />
    <StyledButton
      label="Saving, then done"
      onClick={async () => {
        // Stays open until something replaces or closes it, as no promise is passed.
        Modal.progress({ content: 'The schedule is being updated.', hasAutoCloseNote: true });
        await wait(1500);
        // Needs no call of `Modal.close` before it, because both dialogs use the default id and
        // this one replaces the progress.
        Modal.done({ content: 'Everyone sees the new schedule now.' });
      }}
    />
    <StyledButton
      label="Long text"
      onClick={() =>
        Modal.info({
          title: 'Rules for working from home',
          content: Array.from({ length: 14 }, (_, index) => (
            <p key={index} style={{ marginBottom: 12 }}>
              {index + 1}. Agree on your days with your manager by Wednesday of the week before, and
              enter them in your calendar, so that your team can plan around them.
            </p>
          )),
        })
      }
    />
  </Row>
);
