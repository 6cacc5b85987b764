/*
 * Loads an SVG file, replaces its colours with variables of the theme, and puts a copy into the
 * page. Because the colours are CSS variables, the parsed picture needs no new recolouring when
 * the theme changes.
 */
import { useStore } from '@nanostores/react';
import { use } from 'react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { loadAsset } from '../../../platform/assets';
import { loadOnce } from '../../../utils/load_once';
import { Optional } from '../../../widgets/navigation/lazy_view';
import styles from './svg_picture.module.css';

/** Black and white picture that is drawn in the colours of the theme, and mirrored for left-handed players. */
export const NoColorSvg = ({ asset }: { asset: string }) => (
  <Optional>
    <Picture asset={asset} />
  </Optional>
);

function Picture({ asset }: { asset: string }) {
  // Suspends until the picture is loaded. `use` needs the same promise in each render, so the
  // promise comes from `loadOnce`.
  const picture = use(loadPicture(asset));
  const lefty = useStore(LocalSettings.diagramLefty);
  // A DOM node has only one parent, so without the clone a second view of the asset would take the
  // picture away from the first.
  return (
    <div
      ref={box => box?.replaceChildren(picture.cloneNode(true))}
      className={lefty ? `${styles.picture} ${styles.mirrored}` : styles.picture}
      aria-hidden
    />
  );
}

const loadPicture = loadOnce(async (asset: string) => recolour(await loadAsset(asset)));

const white = /^(white|#fff|#ffffff|rgb\(255, ?255, ?255\))$/i;

function recolour(file: ArrayBuffer): Element {
  const picture = new DOMParser().parseFromString(
    new TextDecoder().decode(file),
    'image/svg+xml',
  ).documentElement;
  // `querySelectorAll` finds only descendants, so the root is added separately.
  for (const element of [picture, ...picture.querySelectorAll<SVGElement>('*')]) {
    for (const property of ['fill', 'stroke']) {
      const colour = element.style.getPropertyValue(property) || element.getAttribute(property);
      // Elements without a colour of their own keep inheriting it, and `none` must stay unpainted.
      if (!colour || colour === 'none') continue;
      const themed = white.test(colour) ? 'surface' : 'onSurface';
      element.style.setProperty(property, `var(--mui-palette-${themed})`);
    }
  }
  return picture;
}
