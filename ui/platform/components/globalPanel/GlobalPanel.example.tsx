/*
 * Shows buttons that each open a sample panel, grouped by theme, by frame and by hiding. They
 * share one body with a text field, so that one can type something and see whether it outlives a
 * change of panel.
 */
import { useState } from 'react';
import { useObservableValue } from '../../core/react/hooks/commonHooks';
import { Row } from '../buttons/exampleLayout';
import { StyledButton } from '../buttons/StyledButton';
import { TextAreaUnified } from '../formControls/inputs/TextAreaUnified';
import { GlobalPanel } from './GlobalPanel';

const { MODIFIERS, SIDES } = GlobalPanel;

/**
 * The text lives in this component's state, so it is lost as soon as the panel's content unmounts.
 */
const Note = () => {
  const [text, setText] = useState('');
  return <TextAreaUnified label="Note" value={text} onChange={(value) => setText(String(value))} />;
};

const body = (
  <>
    <p style={{ marginBottom: 16 }}>
      Zoë Ibáñez starts on Monday in Store 12. Order her badge, and show her the warehouse.
    </p>
    <Note />
  </>
);

type Options = Partial<Parameters<typeof GlobalPanel>[0]>;

/**
 * The label serves as React key, panel title and panel id at once, so labels within a row must
 * differ.
 */
function show(label: string, options: Options = {}, isHidable = false) {
  // Children between the tags override `children` from the spread, so those of the options are
  // placed here by hand.
  const panel = (
    <GlobalPanel title={label} {...options}>
      {body}
      {options.children}
    </GlobalPanel>
  );
  return (
    <StyledButton
      key={label}
      label={label}
      onClick={() => GlobalPanel.open(panel, label, isHidable)}
    />
  );
}

/**
 * Without arguments `close` ends the panel in the normal container, which is where the themed
 * panels open.
 */
const footer = <StyledButton primary label="Send" onClick={() => GlobalPanel.close()} />;

export const Themes = () => (
  <Row>
    {show('Plain')}
    {Object.values(MODIFIERS).map((modifier) =>
      show(modifier, { modifier, footer, isExpandPanelBtnAvailable: true }),
    )}
  </Row>
);

export const Frames = () => (
  <Row>
    {show('On the left', { side: SIDES.LEFT, isExpandPanelBtnAvailable: true })}
    {show('Full page', { isFullPage: true })}
    {show('A title that is much too long for the narrow bar of a panel', {
      isHeaderBoxShadow: true,
    })}
    {show('Own buttons', {
      children: (
        <GlobalPanel.HeaderActions>
          <StyledButton label="Done" onClick={() => GlobalPanel.close()} />
        </GlobalPanel.HeaderActions>
      ),
    })}
  </Row>
);

/** The panel stays mounted, with what the user has typed, while another panel is open. */
export const Hidable = () => {
  // Turns true when the checklist is hidden, and false when it is shown again or closed.
  const isHidden = useObservableValue(GlobalPanel.isCollapsed);
  return (
    <Row>
      {show('Checklist', { isCollapsible: true }, true)}
      {isHidden && <StyledButton label="Bring it back" onClick={GlobalPanel.uncollapse} />}
    </Row>
  );
};
