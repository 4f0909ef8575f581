/*
 * Lays out the popup shared by the tree fields: a title, an optional header, the sections with
 * links to them, and buttons to cancel or save. It holds no selection of its own, so what a
 * section contains and what saving does are left to the caller. If there are no sections, for
 * example because a filter has removed them, a message takes their place.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { InlineMessages } from '../messages/InlineMessages';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import { AnchorLinksLayout } from '../sections/AnchorLinksLayout';
import type { PageNode } from './pageNodes';
import '../lookups/texts';

interface TreePopupProps {
  title?: ReactNode;
  /** Content above the tree's sections. */
  header?: ReactNode;
  /**
   * Their ids become React keys as texts, so they must differ in that form too: 1 and '1' would
   * clash.
   */
  sections: readonly PageNode[];
  renderSection: (section: PageNode) => ReactNode;
  /**
   * Called on cancelling, on saving and when the wrapper closes. Without it, these leave the popup
   * open.
   */
  close?: () => void;
  onSave: () => void;
  /**
   * A prefix for the ids of the two buttons: 'menu' gives 'menu-save-button'. If it is missing,
   * the buttons get no id.
   */
  trackingId?: string;
}

/** A popup for selecting pages, with a titled section for each node at the top of the tree. */
export const TreePopup = ({
  title = localize('core.browseAndSelectPages'),
  header,
  sections,
  renderSection,
  close,
  onSave,
  trackingId,
}: TreePopupProps) => (
  <PopupWrapper width={POPUP_WIDTH.WIDE} onClose={() => close?.()}>
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>
      <div className="c-tree-lookup-popup">
        {header && <div className="c-tree-lookup-popup__header">{header}</div>}
        <div className="c-tree-lookup-popup__body">
          {sections.length ? (
            <AnchorLinksLayout isInheritPaddings>
              {sections.map((section) => (
                <AnchorLinksLayout.Section key={String(section.id)} title={section.label}>
                  {renderSection(section)}
                </AnchorLinksLayout.Section>
              ))}
            </AnchorLinksLayout>
          ) : (
            <InlineMessages>
              <InlineMessages.Info>{localize('core.noSelectedPages')}</InlineMessages.Info>
            </InlineMessages>
          )}
        </div>
      </div>
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton
        label={localize('actions.cancel')}
        trackingId={trackingId && `${trackingId}-close-button`}
        onClick={() => close?.()}
      />
      <StyledButton
        primary
        label={localize('actions.save')}
        trackingId={trackingId && `${trackingId}-save-button`}
        onClick={() => {
          // Runs before closing, so the caller takes over the selection while the popup still
          // exists. If it throws, the popup stays open; a promise it returns is not awaited.
          onSave();
          close?.();
        }}
      />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
