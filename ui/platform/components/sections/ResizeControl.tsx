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
  /** As the section is shown. */
  size?: SectionSize;
  isAloneInRow: boolean;
  actions: SectionActions;
  /** The section's. */
  root: RefObject<HTMLElement | null>;
  trackingId?: string;
}

/** Opens the panel in which an open section is made larger or smaller. */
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
  // What can be done next depends on the height that the section has got.
  // biome-ignore lint/correctness/useExhaustiveDependencies: that comes with another size.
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
