import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { NavixLogo } from '../../../components/icons/NavixLogo';
import { NavixAIPanelContainer } from './NavixAIPanelContainer';
import { getSources, toSourceOptions } from './sourceOptions';
import { NAVIX_AI_PANEL_ID } from './trackingIds';
import './NavixAISection.css';
import './texts';

interface NavixAISectionProps {
  /** The question for the assistant. */
  searchValue?: string;
  /** The beginning of the tracking ids of the buttons that open the assistant. */
  trackingId?: string;
  /** Closes the list of suggestions that contains this section. */
  onCloseSuggestions(): void;
}

/** Buttons that pass the text of a search on to the assistant, one for each source. */
export function NavixAISection({
  searchValue,
  trackingId,
  onCloseSuggestions,
}: NavixAISectionProps) {
  const codes = getSources();
  if (!codes.length) return null;
  const open = (initialSource: string) => {
    onCloseSuggestions();
    if (!initialSource) return;
    // Closes a panel that is already open, since it would keep its old question.
    GlobalPanel.close(NAVIX_AI_PANEL_ID);
    GlobalPanel.open(
      <NavixAIPanelContainer
        searchValue={searchValue}
        initialSource={initialSource}
        sourcesList={codes}
      />,
      NAVIX_AI_PANEL_ID,
    );
  };
  return (
    <div className="c-navix-ai-section">
      <div className="c-navix-ai-section__title">
        <NavixLogo modifiers="m-large" />
        {localize('navixAI.sectionTitle')}
      </div>
      {toSourceOptions(codes).map(({ value, name }) => (
        <StyledButton
          key={value}
          label={name}
          trackingId={`${trackingId}-${value.toLowerCase()}-navix-tracking-id`}
          onClick={() => open(value)}
        />
      ))}
    </div>
  );
}
