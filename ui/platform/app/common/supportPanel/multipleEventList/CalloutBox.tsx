import type { ReactNode } from 'react';
import { Icon } from '../../../../components/icons/Icon';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import { withBackgroundDecider } from '../../../../components/theming/themeSurfaces';
import {
  type ThemedProps,
  withThemedStyles,
} from '../../../../components/theming/withThemedStyles';
import { classNames } from '../../../../core/dom/domUtils';
import './CalloutBox.css';

interface CalloutBoxProps {
  /** The name of the note's icon, without "icon-". */
  icon?: string;
  /** The note's text as HTML. */
  description?: string;
  className?: string;
  /** Content below the note's text. */
  children?: ReactNode;
}

const CalloutBoxView = ({ icon, description, className, children }: CalloutBoxProps) => (
  <div className={classNames('c-callout-box', className)}>
    {icon && <Icon icon={`icon-${icon}`} />}
    <div className="c-callout-box__content">
      {description && (
        <TextEditor isReadonly isNoParagraphIndents isLightLinksColor value={description} />
      )}
      {children}
    </div>
  </div>
);

/** Sets the CSS variables of a highlighted note to the theme's colours. */
function getStyle({ theme: { main, isDarkBackground } }: ThemedProps) {
  const font = main?.fonts?.[isDarkBackground ? 'light' : 'dark'];
  if (!main?.secondaryColor || !font) return undefined;
  return `--callout-surface: ${main.secondaryColor}; --callout-ink: ${font.main};`;
}

/** A highlighted note in the content of a help topic. */
export const CalloutBox = withBackgroundDecider((theme) => theme.main?.secondaryColor)(
  withThemedStyles<CalloutBoxProps>(getStyle)(CalloutBoxView),
);
