/*
 * Checks the scale of password strength, from the points to the level. Each row goes two ways,
 * through the static `measureStrength` and through a component with its input set.
 */
import { TestBed } from '@angular/core/testing';

import { PasswordStrengthBarComponent } from './password-strength-bar.component';

// 'aaaaaaaa' gives 5 + 5/2 + … + 5/8 = 13.59, its one class adds nothing, and the cut leaves 13.
it.each([
  { password: '', score: -10, level: 0, why: 'nothing typed' },
  { password: '___', score: 0, level: 0, why: 'cut toward zero: underscores are of no class' },
  { password: 'abc', score: 15, level: 0, why: 'too short' },
  { password: 'aaaaaaaa', score: 13, level: 0, why: 'repeated letters count less and less' },
  { password: 'abcd', score: 20, level: 1, why: '20 belongs to the higher level' },
  { password: 'abcdefgh', score: 40, level: 2, why: '40 belongs to the higher level' },
  { password: 'Abcdefg1', score: 60, level: 2, why: '60 belongs to the lower level: not enough for an account' },
  { password: 'Abcdefg1@', score: 75, level: 3, why: 'a sign is a class of its own' },
  { password: 'Abcdefghij1@', score: 90, level: 3, why: '90 belongs to the lower level' },
  { password: 'Abcdefghijk1@', score: 95, level: 4, why: 'above 90' },
])('gives "$password" $score points and level $level: $why', ({ password, score, level }) => {
  // The cut of -0.83 for '___' gives -0, which `toBe(0)` would refuse.
  expect(PasswordStrengthBarComponent.measureStrength(password)).toBeCloseTo(score);

  const fixture = TestBed.createComponent(PasswordStrengthBarComponent);
  fixture.componentRef.setInput('passwordToCheck', password);
  expect(fixture.componentInstance.scoretoget()).toBe(level);
});
