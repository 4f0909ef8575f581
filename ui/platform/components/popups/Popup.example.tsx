/*
 * Examples of popups and side panels, each opened by a button. Most build on Shift, a sample form
 * in a PopupWrapper, and pass it to ViewPopupService as an element. They go from widths and long
 * content to popups above popups, and then to popups kept open by a component's own state through
 * PopupPortal. The last one opens a side panel through its own service.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Row } from '../buttons/exampleLayout';
import { StyledButton } from '../buttons/StyledButton';
import { Modal } from '../modals/Modal';
import { PopupPortal } from './PopupPortal';
import { POPUP_WIDTH, type PopupWidth, PopupWrapper } from './PopupWrapper';
import { SidePanel } from './SidePanel';
import { SidePanelService } from './SidePanelService';
import { type ShownInPopup, ViewPopupService } from './ViewPopupService';

function Field({ label, defaultValue }: { label: string; defaultValue?: string }) {
  return (
    <label style={{ display: 'grid', gap: 6, marginBottom: 16, font: 'var(--font-text-strong)' }}>
      {label}
      <input
        defaultValue={defaultValue}
        style={{
          height: 'var(--height-field)',
          padding: '0 12px',
          border: '1px solid var(--color-edge)',
          borderRadius: 'var(--radius-control)',
          background: 'var(--color-surface)',
          font: 'var(--font-field)',
        }}
      />
    </label>
  );
}

interface ShiftProps extends ShownInPopup {
  width?: PopupWidth;
  title?: string;
  entries?: number;
  isMaxHeight?: boolean;
  children?: ReactNode;
}

/**
 * The examples create this element without `close`, which is why it is called as optional. Cancel
 * and the close button pass no result, while Save passes 'saved'. Children replace the three
 * sample fields.
 */
function Shift({ width, title = 'Edit shift', isMaxHeight, close, children }: ShiftProps) {
  return (
    <PopupWrapper width={width} isMaxHeight={isMaxHeight} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} description="Friday, March 14, Store 12 in Łódź" />
      <PopupWrapper.Body>
        {children ?? (
          <>
            <Field label="Employee" defaultValue="Zoë Ibáñez" />
            <Field label="Starts" defaultValue="08:00" />
            <Field label="Ends" defaultValue="16:30" />
          </>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label="Cancel" onClick={() => close?.()} />
        <StyledButton label="Save" primary onClick={() => close?.('saved')} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

const show = (componentElement: React.ReactElement) =>
  ViewPopupService.showPopup({ componentElement });

/**
 * Takes the widths from the constant itself, so a width added there gets its button here.
 */
export const Widths = () => (
  <Row>
    {Object.values(POPUP_WIDTH).map((width) => (
      <StyledButton key={width} label={width} onClick={() => show(<Shift width={width} />)} />
    ))}
  </Row>
);

const PEOPLE = ['Amélie Noël', 'Bram Ødegård', 'Ioana Pătrașcu', 'Søren Åkesson', 'Zoë Ibáñez'];

/**
 * Fills 40 rows from five names and four amounts, which repeat at different rates. The row with
 * index 5 starts the names again with the first one but has 6 + 1 * 0.5, shown as 6.50. The index
 * can be the key because the rows never change their order.
 */
const Hours = () => (
  <table style={{ width: '100%' }}>
    <tbody>
      {Array.from({ length: 40 }, (_, index) => (
        <tr key={index} style={{ height: 40, borderBottom: '1px solid var(--color-line)' }}>
          <td>{PEOPLE[index % PEOPLE.length]}</td>
          <td style={{ textAlign: 'right' }}>{(6 + (index % 4) * 0.5).toFixed(2)}</td>
        </tr>
      ))}
    </tbody>
  </table>
);

/**
 * Shows opposite cases: 40 rows of 40 pixels make at least 1600 pixels of content, while the
 * second popup has three short fields but asks for the greatest height.
 */
export const Long = () => (
  <Row>
    <StyledButton
      label="Many rows"
      onClick={() =>
        show(
          <Shift title="Hours of the week">
            <Hours />
          </Shift>,
        )
      }
    />
    <StyledButton
      label="Greatest height"
      onClick={() => show(<Shift width={POPUP_WIDTH.WIDE} isMaxHeight />)}
    />
  </Row>
);

const ask = () =>
  Modal.confirm({
    title: 'Swap this shift?',
    content: 'Bram Ødegård takes over on Friday, March 14.',
    okLabel: 'Swap',
  });

/**
 * This component, not Shift, is the element given to the service, so it has to hand `close` on for
 * the inner buttons to work.
 */
const Swap = ({ close }: ShownInPopup) => (
  <Shift width={POPUP_WIDTH.SMALL} title="Swap with a colleague" close={close}>
    <StyledButton label="Ask Bram Ødegård" onClick={ask} />
  </Shift>
);

const openSwap = () => ViewPopupService.showPopup({ baseId: 'swap', componentElement: <Swap /> });

/** A popup above a popup, and a question above both. */
export const Stacked = () => (
  <StyledButton
    label="Open shift"
    onClick={() =>
      show(
        <Shift>
          <Field label="Employee" defaultValue="Zoë Ibáñez" />
          <StyledButton label="Swap shift" onClick={openSwap} />
        </Shift>,
      )
    }
  />
);

/**
 * Picking a name only reports it. The popup is closed by whoever handles `onPick`, while `close`
 * serves the close button.
 */
function People({ onPick, close }: ShownInPopup & { onPick: (name: string) => void }) {
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title="Choose an employee" />
      <PopupWrapper.Body>
        <div style={{ display: 'grid', gap: 8 }}>
          {PEOPLE.map((name) => (
            <StyledButton key={name} label={name} onClick={() => onPick(name)} />
          ))}
        </div>
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}

/**
 * The chosen name is kept here, in the lower popup, so it outlives the popup with the list. The
 * note is an uncontrolled input, so its text isn't touched when a new name renders the title
 * again.
 */
function ShiftWithLookup({ close }: ShownInPopup) {
  const [name, setName] = useState('Zoë Ibáñez');
  const [isOpened, setIsOpened] = useState(false);
  // Clearing the state is what closes the list. PopupPortal calls `onClose` only while `isOpened`
  // is still set, so it is left for closings that start in the popup itself.
  const pick = (picked: string) => {
    setName(picked);
    setIsOpened(false);
  };
  return (
    <Shift title={`Shift of ${name}`} close={close}>
      <Field label="Note" />
      <StyledButton label="Choose an employee" onClick={() => setIsOpened(true)} />
      <PopupPortal isOpened={isOpened} onClose={() => setIsOpened(false)}>
        <People onPick={pick} />
      </PopupPortal>
    </Shift>
  );
}

/** The popup and the note typed into it stay as they are while the user chooses an employee. */
export const WithLookup = () => (
  <StyledButton label="Edit with a lookup" onClick={() => show(<ShiftWithLookup />)} />
);

/** The typed note stays, although the component around the popup is rendered again every second. */
export const Declarative = () => {
  const [isOpened, setIsOpened] = useState(false);
  const [seconds, setSeconds] = useState(0);
  // The timer starts once, when the example is mounted, and is cleared when it goes. The updater
  // function gets the current count, so the effect doesn't need `seconds` as a dependency.
  useEffect(() => {
    const timer = setInterval(() => setSeconds((count) => count + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <>
      <StyledButton label="Add a note" onClick={() => setIsOpened(true)} />
      <PopupPortal id="note" isOpened={isOpened} onClose={() => setIsOpened(false)}>
        <Shift title={`Note, open for ${seconds} s`} width={POPUP_WIDTH.SMALL}>
          <Field label="Note" />
        </Shift>
      </PopupPortal>
    </>
  );
};

/**
 * The header's close button and Apply both end in the same `close`, without a result. The message
 * at the top is passed to the panel as data, not as a child.
 */
const Filters = ({ close }: ShownInPopup) => (
  <SidePanel inlineMessages={[{ type: 'info', message: 'Two filters have no effect today.' }]}>
    <SidePanel.Header title="Filters" onClose={() => close?.()} />
    <SidePanel.Body>
      <Field label="Department" defaultValue="Logistics" />
      <Field label="Hired after" defaultValue="01/01/2024" />
    </SidePanel.Body>
    <SidePanel.Footer>
      <StyledButton label="Clear" />
      <StyledButton label="Apply" primary onClick={() => close?.()} />
    </SidePanel.Footer>
  </SidePanel>
);

export const AtTheSide = () => (
  <StyledButton
    label="Filter employees"
    onClick={() => SidePanelService.showSidePanel({ componentElement: <Filters /> })}
  />
);
