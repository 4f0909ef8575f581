/*
 * Lets the user put a question to a source and shows the answer with its sources and a feedback
 * form. `useNavixAnswers` holds the state and the actions, and this view passes the user's input
 * to it and renders what comes back. The area for the answer shows progress, the answer or a hint
 * for the empty state. Its live region stays in place through all three, so that screen readers
 * can announce the change. The parts below the answer appear only when no search is running and
 * there is text.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { Markdown } from '../../../components/markdown/Markdown';
import { Modal } from '../../../components/modals/Modal';
import { FilterActionsPopover } from '../../../components/popovers/menus/FilterActionsPopover';
import { withColon } from '../../../core/text/punctuation';
import { Feedback } from '../feedback/Feedback';
import { AnswerSources } from './AnswerSources';
import { NavixAIPanelCompound } from './NavixAIPanelCompound';
import { NavixAISearchInput } from './NavixAISearchInput';
import { NAVIX_AI_PANEL_TRACKING_IDS } from './trackingIds';
import { type NavixQuestion, useNavixAnswers } from './useNavixAnswers';
import './NavixAIPanelView.css';
import './texts';

/**
 * Takes the parts from the compound, so the view uses the same building blocks as other panels.
 */
const { Content, Progress } = NavixAIPanelCompound;

/**
 * Needs nothing from the component, so it is defined outside and stays the same function at each
 * render.
 */
const explainAnswers = () =>
  Modal.info({
    title: localize('navixAI.aboutNavixAi'),
    content: localize('navixAI.infoModalContent'),
  });

/** A search field for the user's question, and the answer below it. */
export function NavixAIPanelView(props: NavixQuestion) {
  // `Feedback` has the answer's `interactionId` as its key, so an answer with a new id gets an
  // empty form instead of the ticks and the comment meant for the previous one.
  const panel = useNavixAnswers(props);
  // `selectedSource` may be missing; the search field is then disabled and no source is named. A
  // menu for the source appears only if there are at least two to choose from, and a single one is
  // shown as text.
  const { answer, isSearching, question, selectedSource, sourcesList } = panel;
  return (
    <>
      <div className="c-navix-ai-panel__input-block">
        <div className="c-navix-ai-panel__source">
          {selectedSource && <span>{withColon(localize('core.source'))}</span>}
          {selectedSource && sourcesList.length > 1 ? (
            <FilterActionsPopover
              options={sourcesList}
              selectedItem={selectedSource}
              onFilterChange={(_event, source) => panel.onSourceChange(source)}
            />
          ) : (
            selectedSource?.name
          )}
          <IconButton
            iconName="icon-info-announcement"
            ariaLabel={localize('navixAI.aboutNavixAi')}
            title={localize('navixAI.aboutNavixAi')}
            trackingId={NAVIX_AI_PANEL_TRACKING_IDS.SOURCES_INFO}
            onClick={explainAnswers}
          />
        </div>
        <NavixAISearchInput
          value={question}
          placeholder={localize('navixAI.searchPlaceholder')}
          ariaLabel={localize('navixAI.searchAriaLabel', { searchSource: selectedSource?.name })}
          isDisabled={!selectedSource}
          autoFocus={!props.searchValue}
          onChange={panel.onChange}
          onSearch={(text) => panel.onSearch(text, selectedSource?.value)}
        />
      </div>
      <Content messages={panel.messages}>
        <div className="c-navix-ai-panel__content">
          <div aria-live="polite" aria-busy={isSearching}>
            {isSearching ? (
              <Progress ariaLabel={localize('navixAI.working')} />
            ) : answer.text ? (
              <Markdown>{answer.text}</Markdown>
            ) : (
              <Hint title={localize('navixAI.emptyStateTitle')} />
            )}
          </div>
          {!isSearching && answer.text && (
            <>
              <p className="c-navix-ai-panel__remark">{localize('navixAI.resultRemark')}</p>
              {answer.sources.length > 0 && <AnswerSources sources={answer.sources} />}
              <Feedback key={answer.interactionId} onSend={panel.onSendFeedback} />
              <Hint title={localize('navixAI.resultSuggestionTitle')} />
            </>
          )}
        </div>
      </Content>
    </>
  );
}

/**
 * Serves both the empty state and the end of an answer: the title differs, the suggestion after it
 * is the same.
 */
const Hint = ({ title }: { title: ReactNode }) => (
  <p className="c-navix-ai-panel__hint">
    <strong>{title}</strong> {localize('navixAI.suggestionMessage')}
  </p>
);
