import { useEffect, useState } from 'react';

/** How long a picture may take, in ms, before anybody is told that it is loading. */
const PREVIEW_IMAGE_LOAD_DELAY = 150;

/** How far the page's picture, or those in its content, have come. */
export function usePictures(imageUrl: string | undefined, isWaiting: boolean) {
  const [attempt, setAttempt] = useState(0);
  const key = `${attempt} ${imageUrl}`;
  const [settled, setSettled] = useState({ key: '', isBroken: false });
  const [isContentPending, setContentPending] = useState(false);
  const [slowKey, setSlowKey] = useState('');

  const isImagePending = Boolean(imageUrl) && settled.key !== key;
  const isPending = isWaiting && (isImagePending || isContentPending);
  useEffect(() => {
    if (!isPending) return undefined;
    const timer = setTimeout(() => setSlowKey(key), PREVIEW_IMAGE_LOAD_DELAY);
    return () => clearTimeout(timer);
  }, [isPending, key]);

  return {
    /** Another one draws a new picture. */
    key,
    isSlow: isPending && slowKey === key,
    isBroken: settled.key === key && settled.isBroken,
    setContentPending,
    retry: () => setAttempt(attempt + 1),
    handleLoad: () => setSettled({ key, isBroken: false }),
    handleError: () => setSettled({ key, isBroken: true }),
  };
}
