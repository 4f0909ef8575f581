import { useEffect, useState } from 'react';

/** The time in ms after which a spinner appears while a picture is loading. */
const PREVIEW_IMAGE_LOAD_DELAY = 150;

/** The loading state of a page's picture, or of all pictures in the content that replaces it. */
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
    /** The key of the `<img>`. When it changes, the picture is loaded again. */
    key,
    isSlow: isPending && slowKey === key,
    isBroken: settled.key === key && settled.isBroken,
    setContentPending,
    retry: () => setAttempt(attempt + 1),
    handleLoad: () => setSettled({ key, isBroken: false }),
    handleError: () => setSettled({ key, isBroken: true }),
  };
}
