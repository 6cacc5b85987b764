import { useStore } from '@nanostores/react';
import { Suspense, use } from 'react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { loadAsset } from '../../../platform/assets';
import { LOG } from '../../../platform/logger';
import styles from './svg_picture.module.css';

/** A black and white picture in the theme's colours, mirrored for the left hand. It fills its box as far as its proportions allow. */
export const NoColorSvg = ({ asset }: { asset: string }) => (
  <Suspense>
    <Picture asset={asset} />
  </Suspense>
);

function Picture({ asset }: { asset: string }) {
  const picture = use(loadPicture(asset));
  const lefty = useStore(LocalSettings.diagramLefty);
  return (
    <div
      ref={box => box?.replaceChildren(...(picture ? [picture.cloneNode(true)] : []))}
      className={lefty ? `${styles.picture} ${styles.mirrored}` : styles.picture}
      aria-hidden
    />
  );
}

const pictures = new Map<string, Promise<Element | undefined>>();

function loadPicture(asset: string): Promise<Element | undefined> {
  let picture = pictures.get(asset);
  if (!picture) {
    picture = loadAsset(asset).then(recolour, error => {
      LOG.warning(`Couldn't load the picture ${asset}`, error);
      pictures.delete(asset);
      return undefined;
    });
    pictures.set(asset, picture);
  }
  return picture;
}

const white = /^(white|#fff|#ffffff|rgb\(255, ?255, ?255\))$/i;

function recolour(file: ArrayBuffer): Element {
  const picture = new DOMParser().parseFromString(
    new TextDecoder().decode(file),
    'image/svg+xml',
  ).documentElement;
  for (const element of [picture, ...picture.querySelectorAll<SVGElement>('*')]) {
    for (const property of ['fill', 'stroke']) {
      const colour = element.style.getPropertyValue(property) || element.getAttribute(property);
      if (!colour || colour === 'none') continue;
      const themed = white.test(colour) ? 'surface' : 'onSurface';
      element.style.setProperty(property, `var(--mui-palette-${themed})`);
    }
  }
  return picture;
}
