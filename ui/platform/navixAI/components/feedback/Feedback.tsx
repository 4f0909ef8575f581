/*
 * Asks a yes-or-no question and opens a form with checkboxes and a comment once a thumb is
 * pressed. `choose` sets the disposition and opens the form, `send` passes the entries to
 * `onSend`, and `close` empties the form and returns the focus to the thumb. The disposition and
 * the open form are separate states, because the pressed thumb remains visible after the form has
 * been sent. A failure changes nothing but `state`, so the user can try again with the same
 * entries.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useEffect, useId, useRef, useState } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { TextAreaUnified } from '../../../components/formControls/inputs/TextAreaUnified';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { CheckBoxGroup } from '../../../components/selection/CheckBoxGroup';
import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';
import { useKeptEntry } from '../../../core/unsavedChanges/useKeptEntry';
import {
  DEFAULT_NEGATIVE_FEEDBACK_TAGS,
  DEFAULT_POSITIVE_FEEDBACK_TAGS,
  FEEDBACK_DISPOSITION,
  type FeedbackDisposition,
  type FeedbackResult,
  type FeedbackTags,
} from './feedbackTags';
import './Feedback.css';
import './texts';

const { POSITIVE, NEGATIVE } = FEEDBACK_DISPOSITION;

interface FeedbackProps {
  positiveTags?: FeedbackTags;
  negativeTags?: FeedbackTags;
  /**
   * The form closes once the returned promise resolves. If the promise fails or resolves with false, the form
   * stays open and keeps its entries.
   */
  onSend(result: FeedbackResult): unknown;
}

/** Asks whether an answer has helped, and then for the reasons. */
export function Feedback({
  positiveTags = DEFAULT_POSITIVE_FEEDBACK_TAGS,
  negativeTags = DEFAULT_NEGATIVE_FEEDBACK_TAGS,
  onSend,
}: FeedbackProps) {
  // `useId` keeps the id unique when several answers on a page each have a form.
  const titleId = `like-buttons-label-id-${useId()}`;
  // `undefined` until a thumb is pressed and again after the close button. `NEGATIVE` is 0, so
  // compare with `undefined` instead of testing for truth.
  const [disposition, setDisposition] = useState<FeedbackDisposition>();
  const [isOpen, setIsOpen] = useState(false);
  // Maps the names of tags to their checkboxes' values. A name that is missing counts as not
  // ticked.
  const [ticked, setTicked] = useState<Record<string, boolean>>({});
  const [comment, setComment] = useState('');
  // 'sending' blocks the thumbs and the close button; 'failed' shows the error until the next
  // attempt or until the form is closed.
  const [state, setState] = useState<'' | 'sending' | 'failed'>('');
  // A comment of spaces alone doesn't count as an entry, and neither do ticks without a comment.
  useKeptEntry(comment.trim() !== '');
  const thumbs = {
    [POSITIVE]: useRef<HTMLButtonElement>(null),
    [NEGATIVE]: useRef<HTMLButtonElement>(null),
  };
  const form = useRef<HTMLDivElement>(null);
  // Scrolls in an effect, since the form's element exists only after the render that opens it. It
  // depends on `isOpen` alone, so changing from one thumb to the other in an open form doesn't
  // scroll.
  useEffect(() => {
    if (isOpen) scrollTo(form, 'end');
  }, [isOpen]);

  // Before a choice this gives the negative tags, which has no effect, as the form isn't rendered
  // then.
  const tags = disposition === POSITIVE ? positiveTags : negativeTags;
  const choose = (chosen: FeedbackDisposition) => {
    // Ignores clicks while the feedback is being sent, since the buttons stay enabled.
    if (state === 'sending') return;
    // The two dispositions have different tags, so old ticks would have no checkbox. The comment
    // fits both and is kept, and a second click on the same thumb keeps the ticks too.
    if (chosen !== disposition) setTicked({});
    setDisposition(chosen);
    setIsOpen(true);
  };
  // Empties the form but leaves the disposition, so that the thumb stays filled after sending. The
  // focus moves first, because the button that has it disappears with the form.
  const close = () => {
    if (disposition !== undefined) {
      // Prevents the sudden jump of `focus`, since `scrollTo` scrolls smoothly.
      thumbs[disposition].current?.focus({ preventScroll: true });
      // Brings the question back into view, since the page gets shorter when the form goes.
      scrollTo(thumbs[disposition], 'start');
    }
    setIsOpen(false);
    setTicked({});
    setComment('');
    setState('');
  };
  // Closes the form on success and leaves it as it is on failure, with ticks and comment
  // untouched.
  const send = async () => {
    setState('sending');
    // Goes through `tags` and not `ticked`, which gives the order of the form and leaves out boxes
    // that were unticked again. With 'accurate' ticked before 'clear', the result is ['clear',
    // 'accurate'].
    const names = Object.keys(tags).filter((name) => ticked[name]);
    try {
      // `await` also accepts a plain value, and an exception thrown directly by `onSend` reaches
      // the `catch` like a rejection. Only an exact `false` means failure, so a callback that
      // returns nothing counts as successful.
      const isSent = await onSend({ score: disposition === POSITIVE, comment, tags: names });
      if (isSent === false) setState('failed');
      else close();
    } catch {
      setState('failed');
    }
  };

  return (
    <div className="c-feedback">
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields. */}
      <div className="c-feedback__question" role="group" aria-labelledby={titleId}>
        <span id={titleId} className="c-feedback__title">
          {localize('navixAI.feedback.title')}
        </span>
        <IconButton
          buttonRef={thumbs[POSITIVE]}
          iconName={disposition === POSITIVE ? 'icon-thumbs-up-filled' : 'icon-thumbs-up'}
          ariaLabel={localize('core.yes')}
          title={localize('core.yes')}
          aria-pressed={disposition === POSITIVE}
          trackingId="2e1195e7-87ab-4ab5-b74d-e2babe5c20fd"
          onClick={() => choose(POSITIVE)}
        />
        <IconButton
          buttonRef={thumbs[NEGATIVE]}
          iconName={disposition === NEGATIVE ? 'icon-thumbs-down-filled' : 'icon-thumbs-down'}
          ariaLabel={localize('core.no')}
          title={localize('core.no')}
          aria-pressed={disposition === NEGATIVE}
          trackingId="ca007c3b-6098-47ca-aabc-33073d663ee6"
          onClick={() => choose(NEGATIVE)}
        />
      </div>
      {isOpen && (
        <div ref={form} className="c-feedback__form">
          <CheckBoxGroup
            isHorizontalAlignment={false}
            groupName="FEEDBACK_TAGS"
            groupLabel={localize('navixAI.feedback.checkboxGroupTitle')}
            options={toOptions(tags)}
            groupValue={ticked}
            onChange={setTicked}
          />
          <TextAreaUnified
            isFullArea
            label={localize('navixAI.feedback.commentFieldTitle')}
            ariaLabel={localize('navixAI.feedback.commentFieldTitle')}
            value={comment}
            onChange={setComment}
          />
          {state === 'failed' && (
            <InlineMessages>
              <InlineMessages.Error>{localize('navixAI.feedback.notSent')}</InlineMessages.Error>
            </InlineMessages>
          )}
          <div className="c-feedback__buttons">
            <StyledButton
              primary
              label={localize('core.send')}
              aria-busy={state === 'sending'}
              trackingId="0b599f5f-1e2f-4d4d-9a4b-2bfdc1efaa42"
              onClick={send}
            />
            <StyledButton
              label={localize('actions.close')}
              disabled={state === 'sending'}
              trackingId="0b466a0e-c975-4d6d-8c55-ebb95c695129"
              onClick={() => {
                // Closing without sending takes the choice back as well, so neither thumb stays
                // pressed. `close` still sees the old disposition here and can focus the right
                // thumb.
                close();
                setDisposition(undefined);
              }}
            />
          </div>
        </div>
      )}
    </div>
  );
}

/**
 * Turns the tags into the options of `CheckBoxGroup` in their given order. `name` is the key under
 * which `ticked` stores the value, and the one that `send` looks up.
 */
const toOptions = (tags: FeedbackTags) =>
  Object.entries(tags).map(([name, label]) => ({
    name,
    label,
    isEnabled: true,
    isVisible: true,
    isRequired: false,
  }));

/**
 * Does nothing while the element isn't rendered. Users who prefer reduced motion get no smooth
 * scrolling.
 */
const scrollTo = ({ current }: RefObject<HTMLElement | null>, block: 'start' | 'end') =>
  current?.scrollIntoView({ block, behavior: PREFERS_REDUCED_MOTION ? 'auto' : 'smooth' });
