import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** What the service's classic pages provide for the page that embeds them. */
interface ClassicWindow extends Window {
  /** Returns whether the form of a classic page has changed. */
  ADMIN_CHECK_PAGE_CHANGES?: (form: HTMLFormElement | undefined) => boolean;
  adminNeedsSaving?: boolean;
  _getFrameByName?: (name: string, second?: unknown) => unknown;
}

export interface IframeHandle {
  getFrame(): HTMLIFrameElement | null;
  getWindow(): Window | null | undefined;
  getDocument(): Document | undefined;
  /** The main form of a classic page. */
  getForm(): HTMLFormElement | undefined;
  getFrameByName(name: string, second?: unknown): unknown;
  /** Sets the size of the frame in px. */
  setSize(width: number, height: number): void;
  /** Whether a classic page has unsaved changes. */
  isDirty(): boolean;
}

interface IframeProps {
  /** An address or, if the type is "html", the markup of a page. Scripts in this markup don't run. */
  src?: string;
  frameType?: 'uri' | 'html';
  /** The value of the `sandbox` attribute, for pages from other sources. */
  sandbox?: string;
  name?: string;
  /** Describes the embedded page to screen readers. */
  title?: string;
  scroll?: 'auto' | 'yes' | 'no';
  className?: string;
  onLoad?: () => void;
  /** Called when the embedded page is reloaded, or replaced by another one. */
  onReload?: () => void;
  /** Receives the messages that the embedded page posts. */
  onMessage?: (event: MessageEvent) => void;
  ref?: Ref<IframeHandle>;
}

/** Embeds another page. */
export function Iframe({
  src,
  frameType = 'uri',
  sandbox,
  name,
  title,
  scroll = 'auto',
  className,
  onLoad,
  onReload,
  onMessage,
  ref,
}: IframeProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const isMounted = useRef(false);
  const reportReload = useEvent(() => {
    if (isMounted.current) onReload?.();
  });
  const handleMessage = useEvent((event: MessageEvent) => {
    if (event.source && event.source === frame.current?.contentWindow) onMessage?.(event);
  });
  useEffect(() => {
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, [handleMessage]);

  const handleLoad = () => {
    onLoad?.();
    // Skips a page from another origin, whose events aren't accessible.
    if (!getDocument(frame.current)) return;
    frame.current?.contentWindow?.addEventListener('pagehide', reportReload);
  };
  // Removing the iframe hides its page, as a reload does, but `onReload` must not be called then.
  useLayoutEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  useImperativeHandle(ref, () => {
    const getWindow = () => frame.current?.contentWindow as ClassicWindow | null | undefined;
    const getForm = () => {
      const form = getDocument(frame.current)?.forms.namedItem('TheForm');
      return form ?? undefined;
    };
    return {
      getFrame: () => frame.current,
      getWindow,
      getDocument: () => getDocument(frame.current),
      getForm,
      getFrameByName: (frameName, second) => getWindow()?._getFrameByName?.(frameName, second),
      setSize(width, height) {
        if (!frame.current) return;
        frame.current.style.width = `${width}px`;
        frame.current.style.height = `${height}px`;
      },
      isDirty() {
        const page = getDocument(frame.current) && getWindow();
        if (!page?.ADMIN_CHECK_PAGE_CHANGES) return false;
        return page.adminNeedsSaving === true || Boolean(page.ADMIN_CHECK_PAGE_CHANGES(getForm()));
      },
    };
  });

  const isHtml = frameType === 'html';
  return (
    <iframe
      ref={frame}
      src={isHtml ? undefined : src}
      srcDoc={isHtml ? src : undefined}
      sandbox={isHtml ? 'allow-same-origin' : sandbox}
      name={name}
      title={title}
      className={className}
      frameBorder="0"
      scrolling={scroll}
      onLoad={handleLoad}
    />
  );
}

function getDocument(frame: HTMLIFrameElement | null) {
  return frame?.contentDocument ?? undefined;
}
