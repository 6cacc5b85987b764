/*
 * Puts the layout widgets on one page: app bars, grouped cards, a fading scroll area and a bottom
 * bar. The app bars stand outside the ConstrainedWidget, so its width limit and padding do not
 * apply to them. Orientation is read once and passed down, which keeps the bottom bar, its wrapper
 * and its contents in agreement.
 */
import EqualizerRounded from '@mui/icons-material/EqualizerRounded';
import LanguageRounded from '@mui/icons-material/LanguageRounded';
import PersonRounded from '@mui/icons-material/PersonRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import Switch from '@mui/material/Switch';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { GroupCard } from '../../../widgets/layout/group_card';
import { GroupCardRow } from '../../../widgets/layout/group_card_row';
import { RoundedAppBar } from '../../../widgets/layout/rounded_app_bar';
import { RoundedBottomBar } from '../../../widgets/layout/rounded_bottom_bar';
import { RowOrColumn } from '../../../widgets/layout/row_or_column';
import { useLandscape } from '../../../widgets/layout/use_landscape';
import { ScrollViewFade } from '../../quizzes/scroll_view_fade';
import { Exhibit } from '../exhibit';

/**
 * Twelve paragraphs in a box 160 pixels high leave about 13 pixels for each, less than ordinary
 * text needs, so the list overflows and there is something to scroll and fade.
 */
const lines = Array.from({ length: 12 }, (_, i) => <p key={i}>Line {i + 1} of a longer text</p>);

export default function LayoutSection() {
  // Three places depend on this value: the wrapper's size, the bar's shape and the direction of
  // the buttons. Changing one alone would put a column in a horizontal bar or the reverse.
  const landscape = useLandscape();
  // The keys are needed because the icons are rendered as an array.
  const buttons = [<SchoolRounded key="a" />, <PersonRounded key="b" />, <EqualizerRounded key="c" />];
  // The scroll area sits in a flex column of fixed height, since without a bound it would grow
  // with its text and never scroll. In landscape the bottom bar gets 240 pixels of height and
  // shrinks to its content's width; in portrait it keeps the normal flow. The row's switch uses
  // defaultChecked, so it holds its own state and nothing here reads it.
  return (
    <>
      <Exhibit name="RoundedAppBar">
        <RoundedAppBar title="Profile" backgroundIcon={<PersonRounded />} />
      </Exhibit>
      <Exhibit name="RoundedAppBar, collapsing, over a coloured list">
        <RoundedAppBar
          sliver
          expandedHeight={300}
          title="Chords"
          color="var(--mui-palette-secondary-main)"
          foregroundColor="var(--mui-palette-secondary-contrastText)"
          underColor="var(--mui-palette-surfaceContainer)"
          backgroundPicture={<SchoolRounded sx={{ fontSize: 120 }} />}
        />
      </Exhibit>
      <ConstrainedWidget size={ConstraintSize.medium} horizontalPadding={16} verticalPadding={16}>
        <Exhibit name="GroupCard and its rows">
          <GroupCard title="Appearance" footer="A footer says what the group is about." dividers>
            <GroupCardRow icon={<LanguageRounded />} text="Language" subtitle="English" onTap={() => {}} />
            <GroupCardRow
              icon={<SchoolRounded />}
              text="Fast learner mode"
              trailing={<Switch defaultChecked />}
            />
            <GroupCardRow leadingText="7" text="A row with a short text in front" onTap={() => {}} />
            <GroupCardRow text="A row with nothing in front" />
          </GroupCard>
          <GroupCard padded>A padded card without title</GroupCard>
        </Exhibit>
        <Exhibit name="ScrollViewFade">
          <div style={{ display: 'flex', flexDirection: 'column', blockSize: 160 }}>
            <ScrollViewFade>{lines}</ScrollViewFade>
          </div>
        </Exhibit>
        <Exhibit name="RoundedBottomBar">
          <div style={landscape ? { blockSize: 240, inlineSize: 'fit-content' } : undefined}>
            <RoundedBottomBar landscape={landscape}>
              <RowOrColumn column={landscape} spacing={24} mainAxisAlignment="center">
                {buttons}
              </RowOrColumn>
            </RoundedBottomBar>
          </div>
        </Exhibit>
      </ConstrainedWidget>
    </>
  );
}
