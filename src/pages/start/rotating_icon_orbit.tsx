/*
 * Places icons at equal distances on a circle around a central icon. The positions are computed
 * here from the sizes and the gap, while the classes of the stylesheet handle the motion.
 */
import type { CSSProperties, ReactNode } from 'react';
import styles from './rotating_icon_orbit.module.css';

export interface SizedIcon {
  icon: ReactNode;
  size: number;
}

interface RotatingIconOrbitProps {
  centerIcon: SizedIcon;
  orbitIcons: readonly SizedIcon[];
  gap: number;
}

/** Icons that circle around a central icon and stay upright. */
export function RotatingIconOrbit({ centerIcon, orbitIcons, gap }: RotatingIconOrbitProps) {
  const radius = centerIcon.size + gap;
  // Needs at least one orbiting icon, because `Math.max` without arguments returns -Infinity.
  const side = radius + 2 * Math.max(...orbitIcons.map(icon => icon.size));
  return (
    <div className={styles.box} style={{ inlineSize: side, blockSize: side }}>
      <span style={{ fontSize: centerIcon.size }}>{centerIcon.icon}</span>
      <div className={styles.orbit}>
        {orbitIcons.map(({ icon, size }, i) => {
          // The first icon is on the right, and the others follow clockwise, because y grows
          // downwards. Three icons with a radius of 80 are at about (80, 0), (-40, 69) and (-40,
          // -69).
          const angle = (2 * Math.PI * i) / orbitIcons.length;
          const place: CSSProperties = {
            fontSize: size,
            translate: `${radius * Math.cos(angle)}px ${radius * Math.sin(angle)}px`,
          };
          // The outer element holds the fixed place, which leaves the inner one free for the
          // motion that keeps the icon upright.
          return (
            <span key={i} style={place}>
              <span className={styles.upright}>{icon}</span>
            </span>
          );
        })}
      </div>
    </div>
  );
}
