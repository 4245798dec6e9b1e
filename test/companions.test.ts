/*
 * Boots the client once and checks four details of the hero and pet screens in it. What a test
 * fills in or opens is not reset afterwards, so pets and views carry over to the tests that
 * follow. The tests open a view, let game time pass where something moves, and read the live
 * nodes.
 */
import { beforeAll, expect, test } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { ViewId } from '../src/config/ViewConst';
import { Label } from '../src/engine/components/Label';
import { HeroView } from '../src/game/modules/hero/view/HeroView';
import { fillPets } from '../src/game/modules/pet/examples';
import { petDataManager as pets } from '../src/game/modules/pet/model/PetDataManager';
import { PetGetPopUp } from '../src/game/modules/pet/view/PetGetPopUp';
import { PetInfoPage } from '../src/game/modules/pet/view/PetInfoPage';
import { PetTalentRefinedView } from '../src/game/modules/pet/view/PetTalentRefinedView';
import { PetView } from '../src/game/modules/pet/view/PetView';
import { boot, open, pass, tap, until } from './boot';

beforeAll(async () => {
  await boot();
}, 60_000);

test('a mark tells that a hero can do more than the panel has room for', async () => {
  const view = await open(ViewId.HEROMANAGE_VIEW, undefined, HeroView);
  const { descScroll, next_icon: more } = view;
  expect(more.active).toBe(false);
  // At a height of 100 the description no longer fits, so the mark must come on; scrolled to share
  // 1, the end, nothing is left below and it must go out again.
  descScroll.node.height = 100;
  tap(view.heroList.node);
  await pass(0.2);
  expect(more.active).toBe(true);
  descScroll.scrollToShare(1);
  expect(more.active).toBe(false);
});

test('a new pet begins with the attributes of its first star', async () => {
  const pet = fillPets();
  const attrs = async (star: number): Promise<string[]> => {
    const view = await open(ViewId.PET_GET_POPUP, { newPetData: { ...pet, star }, oldPetData: null }, PetGetPopUp);
    return view.attrs.node.getComponentsInChildren(Label).map(({ string }) => string);
  };
  expect(await attrs(5)).toEqual(await attrs(1));
});

test('the list of pets is narrow at once when its tab is entered again', async () => {
  fillPets();
  const view = await open(ViewId.PET_VIEW, [0], PetView);
  const page = await until(() => view.node.getComponentInChildren(PetInfoPage));
  await pass(0.1);
  const { panel, toggleButton } = page.column;
  const { width } = panel;
  tap(toggleButton.node);
  await pass(0.6);
  expect(panel.width).toBeGreaterThan(width);
  page.clickBarUp();
  // Read without any `pass` in between: a width that was still moving back to the narrow one would
  // fail here.
  expect([panel.width, page.list.cols]).toEqual([width, 1]);
});

test('refined talents appear one after another', async () => {
  const pet = fillPets();
  const view = await open(ViewId.PET_REFINE_VIEW, { petData: pet }, PetTalentRefinedView);
  pets.updatePetDataList([{ ...pet, last_refine: pet.talents }] as never);
  App.EventManager.emitEvent(GameEvent.PET_REFINE_UPDATE, true);
  const shown = () => view.after.filter(({ node }) => node.active).length;
  const counts: number[] = [];
  for (let i = 0; i < 4; i++) {
    // The looks fall at about 0.05, 0.15, 0.25 and 0.35 seconds, halfway between appearances 0.1
    // seconds apart. The fourth look shows that it stays at three.
    await pass(i ? 0.1 : 0.05);
    counts.push(shown());
  }
  expect(counts).toEqual([1, 2, 3, 3]);
});
