package com.korvanta.appicon

import android.app.ActivityManager
import android.content.ComponentName
import android.content.Context
import android.content.pm.PackageManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val ALIAS_PREFIX = ".LauncherIcon"
private const val PRIMARY = "Primary"

/** Each icon is an alias of the main activity. One of them is on, and the activity itself is never touched. */
class AppIconModule : Module() {
  /** Android may close the task that an alias began when it is turned off, so that waits until the app is left. */
  @Volatile
  private var wanted: String? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("KorvantaAppIcon")

    Constant("supportsAlternateIcons") { true }

    Function("getAppIconName") {
      val icon = wanted ?: aliases().entries.firstOrNull { isOn(it.key, it.value) }?.key
      icon?.takeIf { it != PRIMARY }
    }

    AsyncFunction("setAlternateAppIcon") { name: String? ->
      val icon = name ?: PRIMARY
      require(icon in aliases()) { "The app has no icon named $icon" }
      wanted = icon
    }

    OnActivityEntersBackground {
      if (isLauncherInFront()) {
        wanted?.let { switchTo(it) }
        wanted = null
      }
    }
  }

  /**
   * False while something else lies over the app, from which the shopper comes back to it: a browser, a store's app, the
   * share sheet, a permission's question. The system tells an app only of its own tasks and the launcher's, the one in
   * front first.
   */
  private fun isLauncherInFront(): Boolean {
    val manager = context.getSystemService(Context.ACTIVITY_SERVICE) as ActivityManager
    @Suppress("DEPRECATION")
    val front = manager.getRunningTasks(1).firstOrNull()?.baseActivity
    return front != null && front.packageName != context.packageName
  }

  private fun switchTo(icon: String) {
    val aliases = aliases()
    // On before off: the launcher is never without the app.
    turn(aliases.getValue(icon), PackageManager.COMPONENT_ENABLED_STATE_ENABLED)
    for ((other, alias) in aliases) {
      if (other != icon && isOn(other, alias)) turn(alias, PackageManager.COMPONENT_ENABLED_STATE_DISABLED)
    }
  }

  private fun aliases(): Map<String, ComponentName> {
    val flags = PackageManager.GET_ACTIVITIES or PackageManager.MATCH_DISABLED_COMPONENTS
    return context.packageManager.getPackageInfo(context.packageName, flags).activities.orEmpty()
      .filter { it.targetActivity != null && ALIAS_PREFIX in it.name }
      .associate { it.name.substringAfterLast(ALIAS_PREFIX) to ComponentName(context.packageName, it.name) }
  }

  private fun isOn(icon: String, alias: ComponentName) =
    when (context.packageManager.getComponentEnabledSetting(alias)) {
      PackageManager.COMPONENT_ENABLED_STATE_ENABLED -> true
      PackageManager.COMPONENT_ENABLED_STATE_DEFAULT -> icon == PRIMARY
      else -> false
    }

  private fun turn(alias: ComponentName, state: Int) =
    context.packageManager.setComponentEnabledSetting(alias, state, PackageManager.DONT_KILL_APP)
}
