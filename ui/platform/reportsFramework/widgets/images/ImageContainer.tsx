import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { SpaNavigator } from '../../../core/navigators/navigators';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { PageSize } from '../../../forms/customForms/customFormTypes';
import { initGestures } from '../../../forms/customForms/initGestures';
import { usePageZoom } from '../../../forms/customForms/usePageZoom';
import { createZoomGestures } from '../../../forms/customForms/zoomGestures';
import '../texts';
import './ImageContainer.css';

export interface ImageContainerProps {
  src?: string;
  imageAlt?: string;
  /** The page of the client to which a click on the picture leads. */
  navLink?: string;
  /** Whether two fingers and double taps zoom the picture on phones. */
  isZoomable?: boolean;
  onLoad?: () => void;
  onError?: () => void;
}

/** A picture that stays hidden until it is loaded. */
export function ImageContainer({
  src,
  imageAlt = '',
  navLink,
  isZoomable = false,
  onLoad,
  onError,
}: ImageContainerProps) {
  const [loaded, setLoaded] = useState<PageSize & { src?: string }>();
  const size = loaded?.src === src ? loaded : undefined;
  const isZoomed = isZoomable && Device.mobile;
  const openPage = () => {
    if (navLink) SpaNavigator.navigateWithSavedState({ spaUrl: navLink });
  };

  const image = (
    <img
      key={src}
      src={src}
      alt={imageAlt}
      className={size ? navLink && 'nav-link' : 'hidden'}
      onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
        setLoaded({ src, width, height });
        onLoad?.();
      }}
      onError={() => {
        console.error(`Fail to load image [${maskSecrets(src ?? '')}]`);
        onError?.();
      }}
    />
  );
  const content = navLink ? (
    <button
      type="button"
      aria-label={imageAlt || localize('core.preview')}
      hidden={!size}
      // A tap on a zoomable picture doesn't open the page at once, since a second tap may follow.
      onClick={isZoomed ? undefined : openPage}
    >
      {image}
    </button>
  ) : (
    image
  );
  if (!isZoomed) return <div className="pinch-zoom-container">{content}</div>;
  return (
    <ZoomContainer size={size} onTap={openPage}>
      {content}
    </ZoomContainer>
  );
}
ImageContainer.displayName = 'ImageContainer';

interface ZoomContainerProps {
  size?: PageSize;
  onTap: () => void;
  children: ReactNode;
}

function ZoomContainer({ size, onTap, children }: ZoomContainerProps) {
  const container = useRef<HTMLDivElement>(null);
  const zoom = usePageZoom(container, size, false);
  const getZoom = useEvent(() => zoom);
  const handleTap = useEvent(onTap);
  useEffect(() => {
    const element = container.current;
    if (!element) return undefined;
    const gestures = createZoomGestures(element, element, getZoom);
    return initGestures(element, { ...gestures, onTap: handleTap });
  }, [getZoom, handleTap]);
  return (
    <div ref={container} className="pinch-zoom-container m-zoomable no-swipe">
      {/* A picture without a size of its own is as wide as its container. */}
      <div style={{ width: size?.width ? size.width * zoom.scale : undefined }}>{children}</div>
    </div>
  );
}
