import { ThemeContext, type ThemeObject, ThemeProvider } from '@tovu/runtime';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ColorModeRoot } from '../../../components/colorMode/ColorMode';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import type { GlobalMessageConfig } from '../../../components/messages/GlobalMessageService';
import { withInnerProps } from '../../../components/popups/withInnerProps';
import { GlobalStylesBackground } from '../../../components/theming/GlobalStylesBackground';
import { useCurrentTheme } from '../../../components/theming/useCurrentTheme';
import type { HostUnloadOptions } from '../../../core/navigation/classicHost';
import { isPortalEmbedded } from '../../../core/navigation/portal/portalAddress';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { MOUNT_HOOK_MODES } from '../../../core/UiConstants';
import { GlobalMessageContainer } from './GlobalMessageContainer';
import { CollapsiblePanelButtonContainer, FeedbackContainer } from './pageButtons';

/** The methods that a page can offer through its ref. */
interface LeavablePage {
  /** Called before the page is removed. The page stays if this rejects. */
  componentUnload?(options?: HostUnloadOptions): unknown;
}

export interface MountHook {
  callback: () => unknown;
  /** One of `MOUNT_HOOK_MODES`. By default, the page doesn't wait for the callback. */
  mode?: string;
}

/** Options of a page that change the theme around its content. */
export interface PageFrameOptions {
  /** Whether the page's background may have the theme's colours. */
  isBackgroundModeAllowed?: boolean;
  isNewBranding?: boolean;
  isContentBackgroundDisabled?: boolean;
  isSubHeaderBackgroundDisabled?: boolean;
}

export interface RootView {
  unload(options?: HostUnloadOptions): Promise<unknown>;
}

interface RootComponentViewProps extends PageFrameOptions {
  pageElement: ReactElement;
  mountHook?: MountHook;
  onGetStaticGlobalMessageConfig?: () => Promise<GlobalMessageConfig>;
  ref?: Ref<RootView>;
}

/** Renders a page together with the elements that surround all pages. */
export function RootComponentView({
  pageElement,
  mountHook,
  onGetStaticGlobalMessageConfig,
  ref,
  ...options
}: RootComponentViewProps) {
  const page = useRef<LeavablePage>(null);
  const unload = async (leave?: HostUnloadOptions) => page.current?.componentUnload?.(leave);
  useImperativeHandle(ref, () => ({ unload }));
  const isPageDue = useMountHook(mountHook);
  return (
    <ThemeProvider>
      <ErrorBoundary>
        <ColorModeRoot colorModeType="DARK_BLUE" isApplyBackgroundGlobalStyles={false}>
          <GlobalMessageContainer onGetStaticGlobalMessageConfig={onGetStaticGlobalMessageConfig} />
        </ColorModeRoot>
        <FeedbackContainer />
        {isPortalEmbedded() && <CollapsiblePanelButtonContainer />}
        {isPageDue && (
          <PageFrame {...options}>{withInnerProps(pageElement, { ref: page })}</PageFrame>
        )}
      </ErrorBoundary>
    </ThemeProvider>
  );
}

/** Calls the page's mount hook, and returns whether the page can be rendered already. */
function useMountHook(hook?: MountHook) {
  const [isResolved, setIsResolved] = useState(false);
  useEffectOnce(() => {
    const run = async () => hook?.callback();
    run().then(
      () => setIsResolved(true),
      (error) => console.error('The mount hook failed. The view will not be rendered.', error),
    );
  });
  return isResolved || hook?.mode !== MOUNT_HOOK_MODES.PREVENTS_RENDER_UNTIL_RESOLVED;
}

interface PageTheme extends ThemeObject {
  isNewBranding?: boolean;
  isSubHeaderBackgroundDisabled?: boolean;
}

/** Provides the theme with the changes that the page's options require. */
function PageFrame({
  isBackgroundModeAllowed,
  isNewBranding = false,
  isContentBackgroundDisabled = false,
  isSubHeaderBackgroundDisabled = false,
  children,
}: PageFrameOptions & { children: ReactNode }) {
  const theme = useCurrentTheme();
  const hasImages = theme.isMaximumThemingEnabled && isBackgroundModeAllowed && !isNewBranding;
  const pageTheme = useMemo<PageTheme>(
    () => ({
      ...theme,
      isNewBranding,
      isContentBackgroundDisabled,
      isSubHeaderBackgroundDisabled,
      imageSet: hasImages ? theme.imageSet : undefined,
    }),
    [theme, hasImages, isNewBranding, isContentBackgroundDisabled, isSubHeaderBackgroundDisabled],
  );
  return (
    <ThemeContext value={pageTheme}>
      {isBackgroundModeAllowed ? <GlobalStylesBackground element={children} /> : children}
    </ThemeContext>
  );
}
