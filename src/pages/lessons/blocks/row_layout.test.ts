import { expect, test } from 'vitest';
import { diagram, row } from '../../../blocks/diagram_blocks';
import { layoutRow } from './row_layout';

const necks = (...lengths: number[]) => lengths.map(length => diagram('x x x x x 5', undefined, { length }));

test('horizontal diagrams are placed in rows if they are short, and below one another if they are long', () => {
  const rowsOf = (...lengths: number[]) => {
    const layout = layoutRow(row(necks(...lengths)), false);
    return layout.kind === 'rows' ? layout.rows.map(({ diagrams }) => diagrams.length) : layout;
  };
  expect(rowsOf(5, 5, 5, 5)).toEqual([2, 2]);
  expect(rowsOf(5, 5, 5, 5, 5)).toEqual([3, 2]);
  expect(rowsOf(5, 12)).toEqual({ kind: 'column', maxWidth: 360 });
  expect(rowsOf(5, 5, 5)).toMatchObject({ kind: 'row' });
});

test('a single vertical diagram takes up half of the row; three vertical diagrams fill the row', () => {
  const shares = (count: number, expanded = true) => {
    const layout = layoutRow(row(necks(...Array(count).fill(5)), { expanded }), true);
    return (
      layout.kind === 'row' && [layout.spacers[0], ...Array(count).fill(layout.share), layout.spacers[1]]
    );
  };
  expect(shares(1)).toEqual([2, 4, 2]);
  expect(shares(2)).toEqual([1, 8, 8, 1]);
  expect(shares(3)).toEqual([0, 12, 12, 12, 0]);
  expect(shares(2, false)).toEqual([1, 2, 2, 1]);
});
