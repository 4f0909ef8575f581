/*
 * Examples of two ways to the assistant: a section that follows a search field, and a button that
 * opens the panel.
 */
import { useState } from 'react';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { NavixAIPanelContainer } from './NavixAIPanelContainer';
import { NavixAISection } from './NavixAISection';
import { ShowNavixAIButton } from './ShowNavixAIButton';
import { NAVIX_AI_PANEL_ID } from './trackingIds';

/** The assistant's section below a search field. */
export const Section = () => {
  // Starts with a question, so the section has a search value from the first render. Typing in the
  // field passes each new text on to the section.
  const [text, setText] = useState('How is overtime counted?');
  return (
    <div style={{ display: 'grid', gap: 16, maxWidth: 400 }}>
      <TextInput label="Search" value={text} onChange={setText} />
      <NavixAISection searchValue={text} trackingId="example" onCloseSuggestions={() => {}} />
    </div>
  );
};

/**
 * The first button opens the panel without props, so the container uses its default sources and an
 * empty question. The second shows the disabled look.
 */
export const Button = () => (
  <div style={{ display: 'flex', gap: 8 }}>
    <ShowNavixAIButton
      label="Ask the documentation"
      onClick={() => GlobalPanel.open(<NavixAIPanelContainer />, NAVIX_AI_PANEL_ID)}
    />
    <ShowNavixAIButton disabled label="Ask the documentation" />
  </div>
);
