/*
 * Follows the scale of the browser's visual viewport and counts anything above 1 as zoomed. Where
 * there's no such viewport the answer stays false.
 */
import {useEffect, useState} from 'react';

export function useZoomed() {
  const [zoomed, setZoomed] = useState(false);
  useEffect(() => {
    const view = window.visualViewport;
    const look = () => setZoomed((view?.scale ?? 1) > 1);
    view?.addEventListener('resize', look);
    return () => view?.removeEventListener('resize', look);
  }, []);
  return zoomed;
}
