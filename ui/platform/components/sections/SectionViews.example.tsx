/*
 * Shows the section layout in four settings: in a box of fixed height, cut down to a single
 * section, with its form hidden, and in a popup. All four share one list of sections, built once
 * when the module loads, so they differ just in the layout's props and surroundings. In the popup,
 * a ref leads from a button in the footer to the layout's scroll method.
 */
import { type ReactNode, useRef } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { OneColumnLayout } from '../landing/OneColumnLayout';
import { InlineMessages } from '../messages/InlineMessages';
import { PopupWrapper } from '../popups/PopupWrapper';
import { ViewPopupService } from '../popups/ViewPopupService';
import { AnchorLinksLayout, type AnchorLinksLayoutHandle } from './AnchorLinksLayout';

const { Section } = AnchorLinksLayout;

const ADDRESS = [
  { type: 'text', label: 'Street', value: 'Rue de l’Église 12' },
  { type: 'text', label: 'City', value: 'Lyon' },
  { type: 'text', label: 'Country', value: 'France' },
] as const;

const PLACES = ['Home', 'Office', 'Warehouse', 'Second home'].map((title) => (
  <Section key={title} title={title}>
    <OneColumnLayout values={ADDRESS} isLabelFixedWidth />
  </Section>
));

const Box = ({ children }: { children: ReactNode }) => (
  <div style={{ height: 420 }}>{children}</div>
);

/** Sections in a box with a height of its own, where only the sections scroll. */
export const LightView = () => (
  <Box>
    <AnchorLinksLayout isLightView>{PLACES}</AnchorLinksLayout>
  </Box>
);

/**
 * All four places are passed, but useSections keeps just the first, Home, and treats it as
 * expanded.
 */
export const OneSection = () => (
  <AnchorLinksLayout isSingleSectionView isInheritPaddings>
    {PLACES}
  </AnchorLinksLayout>
);

export const StillToCome = () => (
  <AnchorLinksLayout isFormHidden isInheritPaddings>
    {PLACES}
  </AnchorLinksLayout>
);

function Places() {
  // Null until the layout has mounted, hence the optional call in the footer. The button stands
  // outside the layout, so it needs this handle to scroll back to the message.
  const layout = useRef<AnchorLinksLayoutHandle>(null);
  return (
    <PopupWrapper isMaxHeight>
      <PopupWrapper.Header title="Places of work" />
      <PopupWrapper.Body noPaddings>
        <AnchorLinksLayout ref={layout}>
          <InlineMessages>
            <InlineMessages.Error>Choose a place.</InlineMessages.Error>
          </InlineMessages>
          {PLACES}
        </AnchorLinksLayout>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label="Show message" onClick={() => layout.current?.scrollToTop()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

export const Popup = () => (
  <StyledButton label="Places of work" onClick={() => ViewPopupService.show(<Places />)} />
);
