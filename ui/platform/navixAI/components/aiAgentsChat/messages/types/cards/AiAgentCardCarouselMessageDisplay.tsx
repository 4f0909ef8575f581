/*
 * Shows the current card of a series and turns what the user does on it into answers.
 * `useCardSeries` holds the cards, the position and the answers, so this view has no state of its
 * own. Buttons go through one handler, which turns the page, sends the answers or records a
 * choice. Fields and checkboxes record their value directly, under the action's label.
 */
import { localize } from '@tovu/i18n';
import { TextInput } from '../../../../../../components/formControls/inputs/TextInput';
import { CheckBox } from '../../../../../../components/selection/CheckBox';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { CardButton } from './CardButton';
import { CardSeries } from './CardSeries';
import { type CardAnswer, getAnswer, getTextAnswer } from './cardAnswers';
import {
  type CarouselAction,
  carouselCards,
  chooseButton,
  enrichCardCarouselPayload,
  findCarouselGap,
  toCommand,
} from './carouselCards';
import { useCardSeries } from './useCardSeries';
import './texts';

/** Asks a few questions, each on a card of its own. */
export function AiAgentCardCarouselMessageDisplay(props: MessageDisplayProps) {
  const series = useCardSeries(props, carouselCards);
  // `isDisabled` locks the controls on the card, but the page buttons follow `isAnswering`, so the
  // user can still leaf through cards that were answered earlier.
  const { cards, currentIndex, currentCard: card, currentAnswers, isDisabled, turn } = series;

  // Commands are tried first, so that they aren't recorded as answers. A button with the value
  // "submit" sends the series, while one with the value "2" goes to `chooseButton`.
  const press = (action: CarouselAction) => {
    const command = toCommand(action);
    if (command === 'next') turn(1);
    else if (command === 'prev') turn(-1);
    else if (command === 'submit') series.accept();
    else if (card) series.answer(card, chooseButton(card, action));
  };
  return (
    <CardSeries
      index={currentIndex}
      count={cards.length}
      title={card?.title ?? ''}
      isDisabled={series.isAnswering}
      onTurn={turn}
    >
      {card?.content && <p>{card.content}</p>}
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for form fields, and the group also contains buttons. */}
      <div
        className="c-ai-agent-card-carousel__actions"
        role="group"
        aria-label={localize('core.cardCarousel.actionsGroupLabel')}
      >
        {card?.actions.map((action, index) => (
          <Action
            key={index}
            action={action}
            answer={getAnswer(currentAnswers, action.label)}
            text={getTextAnswer(currentAnswers, action.label)}
            isDisabled={isDisabled}
            onPress={press}
            onAnswer={(answer) => series.answer(card, { [action.label]: answer })}
          />
        ))}
      </div>
    </CardSeries>
  );
}

export const cardsReply: MessageView = {
  Display: AiAgentCardCarouselMessageDisplay,
  enrichPayload: enrichCardCarouselPayload,
  findGap: findCarouselGap,
};

interface ActionProps {
  action: CarouselAction;
  /**
   * Missing as long as the question has no answer.
   */
  answer?: CardAnswer;
  /**
   * The answer as a text, which is empty if there is no answer. A button counts as chosen if this
   * isn't empty.
   */
  text: string;
  isDisabled: boolean;
  onPress(action: CarouselAction): void;
  onAnswer(answer: CardAnswer): void;
}

function Action({ action, answer, text, isDisabled, onPress, onAnswer }: ActionProps) {
  const { type, label, placeholder } = action;
  switch (type) {
    case 'button':
      // `CardButton` hands over its command, but `press` needs the whole action to record a
      // choice, so the callback passes that instead.
      return (
        <CardButton
          label={label}
          command={toCommand(action)}
          isChosen={text !== ''}
          isDisabled={isDisabled}
          trackingId="card-carousel-button"
          onPress={() => onPress(action)}
        />
      );
    case 'input':
      return (
        <TextInput
          label={label}
          value={text}
          // In a read-only field, a placeholder would look like an answer.
          placeholder={isDisabled ? undefined : placeholder}
          isReadOnly={isDisabled}
          labelTrackingId="card-carousel-textinput"
          onChange={onAnswer}
        />
      );
    case 'checkbox':
      // An answer can also be a text or a record, so only `true` ticks the box.
      return (
        <CheckBox
          label={label}
          checked={answer === true}
          readOnly={isDisabled}
          trackingId="card-carousel-checkbox"
          onChange={onAnswer}
        />
      );
    // An action of any other type is left out, and the rest of the card stays usable.
    default:
      return null;
  }
}
