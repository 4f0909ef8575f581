import { localize } from '@tovu/i18n';
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { IconButton } from '../buttons/IconButton';
import type { SectionActions } from './AnchorLinksLayoutSection';
import { ResizePanel } from './ResizePanel';
import {
  buildResizeButtonsConfig,
  getAllowedResizeActions,
  type ResizeButtonsConfig,
  type SectionSize,
} from './sectionSizes';
import './texts';

interface ResizeControlProps {
  index: number;
  /** The size with which the section is rendered. */
  size?: SectionSize;
  isAloneInRow: boolean;
  actions: SectionActions;
  /** A ref to the section's root element. */
  root: RefObject<HTMLElement | null>;
  trackingId?: string;
}

/** A button that opens a panel in which the user changes the size of an expanded section. */
export function ResizeControl({
  index,
  size,
  isAloneInRow,
  actions,
  root,
  trackingId,
}: ResizeControlProps) {
  const opener = useRef<HTMLButtonElement>(null);
  const [buttonsConfig, setButtonsConfig] = useState<ResizeButtonsConfig>();
  const measureHeight = () => root.current?.clientHeight;
  const buildButtons = useEvent(() =>
    buildResizeButtonsConfig({
      size,
      measureHeight,
      allowedActions: getAllowedResizeActions({
        size,
        height: measureHeight() ?? 0,
        hasOtherSectionsOnSameRow: !isAloneInRow,
      }),
      onChangeSize: (newSize) => actions.changeSize(index, newSize),
    }),
  );
  // The sizes that the user can choose next depend on the section's current height.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height changes with the size.
  useLayoutEffect(() => {
    setButtonsConfig((config) => config && buildButtons());
  }, [size?.h, size?.w, isAloneInRow, buildButtons]);

  return (
    <div className="l-anchor-links-section__resize-control">
      <IconButton
        buttonRef={opener}
        iconName="icon-resize"
        modifiers="m-monochrome m-compact m-small-icon"
        title={localize('core.adjustSize')}
        ariaLabel={localize('core.adjustSize')}
        aria-expanded={Boolean(buttonsConfig)}
        trackingId={trackingId}
        onClick={() => setButtonsConfig(buttonsConfig ? undefined : buildButtons())}
      />
      <ResizePanel
        openerRef={opener}
        isOpened={Boolean(buttonsConfig)}
        buttonsConfig={buttonsConfig}
        onClose={() => setButtonsConfig(undefined)}
      />
    </div>
  );
}
